/*
 * Holds the id of the chosen account and signals when it or its data may have changed.
 */
#include "online/chosen_account.h"

#include "online/account_requests.h"
#include "online/wait_for_service.h"
#include "platform/message_box.h"

void ChosenAccount::choose(qint64 idx)
{
    idx_ = idx;
    // Sent even when the id is the same, so that listeners read changed data again.
    emit chosen();
}

std::optional<OnlineAccount> ChosenAccount::read() const
{
    return find_account(program().init_db, idx_);
}

std::optional<OnlineAccount> ChosenAccount::require(const QString &message) const
{
    std::optional<OnlineAccount> account = read();
    if (!account)
        show_message(message);
    return account;
}

void ChosenAccount::refresh_data(const QString &message_without_account)
{
    const auto account = require(message_without_account);
    // Without an account or an answer there is neither a signal nor a "done".
    if (!account || !wait_for_service([&] { return refresh_account_data(program(), *account); }))
        return;
    emit chosen();
    show_done();
}
