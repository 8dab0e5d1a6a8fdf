// The positions of a seeding pattern, each with its seed, and the controls that change seeds. What is changed
// stays here until the window around it stores it.
#pragma once

#include "draw/making/seeding_patterns.h"
#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"

#include <QPushButton>

QStringList pattern_drawsizes(); // those that the director makes patterns for

class PatternPositions : public QWidget {
    Q_OBJECT

public:
    // The subject begins the message on a seed that stands elsewhere already.
    PatternPositions(const QString &subject, QWidget *parent);

    void show_seeds(const Seeds &seeds);
    const Seeds &seeds() const { return seeds_; }
    void set_changeable(bool changeable);
    LineList *list() const { return list_; }

    bool has_typed_seed() const; // that wasn't set yet
    bool set_typed_seed();       // false: refused

private:
    bool set_seed();

    QString subject_;
    Seeds seeds_;
    LineList *list_;
    TextBox *seed_;
    QPushButton *set_, *clear_;
};
