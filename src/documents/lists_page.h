// The lists of players, country codes and short names.
#pragma once

#include "documents/document_view.h"

#include <QCheckBox>
#include <QComboBox>

class ListsPage : public QWidget {
    Q_OBJECT

public:
    explicit ListsPage(QWidget *parent);

    void load_drawn_events();
    DocumentView *document() const { return document_; }

private:
    void arrange();
    void show_players();

    QCheckBox *rating_, *ranking_, *countries_;
    QComboBox *aliases_;
    DocumentView *document_;
};
