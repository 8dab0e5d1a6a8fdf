// What every command does while the online service is asked.
#pragma once

#include "online/service.h"

#include <optional>

// Waits under the busy pointer. None: the director knows what went wrong.
std::optional<ServiceAnswer> wait_for_service(const std::function<ServiceAnswer()> &request);
