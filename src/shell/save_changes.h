// The question before typed or arranged work goes. Dialogs ask it by `has_unsaved_work`.
#pragma once

#include "platform/message_box.h"

inline QMessageBox::StandardButton ask_to_save_changes() // Yes, No or Cancel
{
    return ask("save changes?", "Confirm", Question::YesNoCancel, QMessageBox::Critical);
}
