// The online service's public pages of the tournament, in the web browser.
#pragma once

#include "online/service.h"

// Says so when there is no default account. Its password is neither needed nor sent.
void open_service_page(const QString &idx, const Parameters &more = {});
