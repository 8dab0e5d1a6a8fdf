// The account of one player: his statement, and the three amounts that matter.
#pragma once

#include "payments/balances.h"
#include "shell/printable_text.h"

#include <QBoxLayout>
#include <QLabel>

class AccountView : public QWidget {
    Q_OBJECT

public:
    explicit AccountView(QWidget *parent);

    void add_beneath_amounts(QLayout *controls) { amounts_->addLayout(controls); }

    void show_account(const Balance &player, const QStringList &statement);
    void clear();
    qint64 pid() const { return pid_; } // of the player shown; 0: none

private:
    qint64 pid_ = 0;
    QVBoxLayout *amounts_;
    PrintableText *statement_;
    QLabel *bill_, *paid_, *must_pay_, *must_pay_caption_, *over_paid_;
};
