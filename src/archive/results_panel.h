// Results that the director has asked for: a caption, and the lines as list or text, printed and saved by a
// menu.
#pragma once

#include "documents/document_view.h"

#include <QLabel>

class ResultsPanel : public QWidget {
    Q_OBJECT

public:
    ResultsPanel(const char *list_name, QWidget *parent);

    void show_results(const QString &caption, const QStringList &lines);
    void set_caption(const QString &caption);

private:
    QLabel *caption_;
    DocumentView *results_;
};
