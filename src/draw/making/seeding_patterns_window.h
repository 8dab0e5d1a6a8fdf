// The seeding patterns of each draw size: changed, renamed, deleted, made the default.
#pragma once

#include "draw/making/pattern_positions.h"
#include "shell/dialog.h"

#include <QComboBox>
#include <QLabel>

class SeedingPatterns : public Dialog {
    Q_OBJECT

public:
    explicit SeedingPatterns(QWidget *caller);
    void load_patterns(); // of the chosen draw size

protected:
    bool has_unsaved_work() const override;
    bool save_work() override;

private:
    void arrange();
    void choose_drawsize();
    void add_new();
    int drawsize() const;
    void choose_pattern();
    bool pattern_chosen(const QString &message = "select seeding pattern") const;
    void set_default();
    void delete_pattern();
    bool rename(); // false: refused
    bool has_new_seeds() const;
    bool has_new_name() const; // typed, but not renamed
    void save_seeds();

    std::optional<SeedingPattern> pattern_; // the chosen one
    QComboBox *drawsize_;
    QLabel *patterns_heading_, *positions_heading_;
    LineList *patterns_;
    TextBox *name_;
    PatternPositions *positions_;
    QPushButton *rename_, *delete_, *save_;
};
