// Counts beside each other, each above its caption.
#pragma once

#include <QLabel>

class Counts : public QWidget {
    Q_OBJECT

public:
    explicit Counts(QWidget *parent);

    QLabel *add(QLabel *count, const QString &caption); // answers the caption's label

    static void show_count(QLabel *label, int count); // in the tip, too
};
