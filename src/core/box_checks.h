// The checks of core/checks.h on a text box. A refusal gives the box the focus, selects what is at
// fault, shows the message and answers false.
#pragma once

#include "core/checks.h"
#include "platform/controls/text_boxes.h"

bool validate_chars(CharClass kind, TextField &box);
bool validate_integer(TextField &box);
bool validate_double(TextField &box);
bool validate_signed_double(TextField &box);
bool require_value(TextField &box);
