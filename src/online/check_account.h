// The check before anything is sent to the online service.
#pragma once

// False when the default account lacks something; the director has been told what.
bool check_account_settings();
