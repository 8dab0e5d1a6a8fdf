/*
 * Ties the buttons below a document to its list, which is asked for through a function, and adds
 * the button that switches between list and text.
 */
#include "documents/document_buttons.h"

DocumentButtons::DocumentButtons(QWidget *parent, DocumentView *document)
    : LookUpButtons(
          parent, [document]() -> LineList & { return *document->list(); }, Lines::OfDocument),
      document_(document)
{
}

QPushButton *DocumentButtons::toggle_text(const char *name) const
{
    // The function captures the document and not this object, which may be gone by the time the
    // button is pressed.
    return make_narrow_button(name, "tt", "toggle text", parent(),
                              [document = document_] { document->toggle_text(); });
}
