// The small buttons below a document.
#pragma once

#include "documents/document_view.h"
#include "schedule/match_buttons.h"

class DocumentButtons : public LookUpButtons {
public:
    DocumentButtons(QWidget *parent, DocumentView *document);

    QPushButton *toggle_text(const char *name) const;

private:
    DocumentView *document_;
};
