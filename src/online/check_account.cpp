/*
 * Looks for a missing setting of the default account, shows it, and answers whether none was
 * missing.
 */
#include "online/check_account.h"

#include "core/program.h"
#include "online/requests.h"
#include "platform/message_box.h"

bool check_account_settings()
{
    const QString missing = missing_account_setting(program().config, program().init_db);
    if (!missing.isEmpty())
        show_message(missing);
    return missing.isEmpty();
}
