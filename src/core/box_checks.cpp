/*
 * Joins the checks to the text boxes: each function checks the value of its box and leaves the
 * outcome to accept(), which shows a refusal to the user.
 */
#include "core/box_checks.h"

#include "platform/message_box.h"

namespace {

bool accept(const Finding &finding, TextField &box)
{
    if (finding.ok_in_box())
        return true;
    // Comes before the message, so the fault is already marked while the message is open.
    box.select_refused(finding.position);
    show_message(finding.box_text);
    return false;
}

} // namespace

bool validate_chars(CharClass kind, TextField &box)
{
    return accept(check_chars(kind, box.value()), box);
}

bool validate_integer(TextField &box)
{
    return accept(check_integer(box.value()), box);
}

bool validate_double(TextField &box)
{
    return accept(check_double(box.value()), box);
}

bool validate_signed_double(TextField &box)
{
    return accept(check_signed_double(box.value()), box);
}

bool require_value(TextField &box)
{
    return accept(check_value_given(box.value()), box);
}
