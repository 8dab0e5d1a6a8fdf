// The account that all tabs of the control panel act on. Only its id is kept: each tab and each command reads
// the account anew.
#pragma once

#include "online/accounts.h"

#include <QObject>
#include <optional>

class ChosenAccount : public QObject {
    Q_OBJECT

public:
    using QObject::QObject;
    void choose(qint64 idx); // 0: none; also tells that the same one has changed

    std::optional<OnlineAccount> read() const;
    std::optional<OnlineAccount> require(const QString &message) const; // says so when there is none

    // What the "refresh" buttons of several tabs do.
    void refresh_data(const QString &message_without_account);

signals:
    void chosen();

private:
    qint64 idx_ = 0;
};
