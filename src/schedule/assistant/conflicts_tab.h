// Finds players, and courts, whose matches start too soon after each other, and lists them.
#pragma once

#include "core/words.h"
#include "platform/controls/guarded.h"
#include "platform/controls/text_boxes.h"
#include "schedule/assistant/reports.h"
#include "schedule/assistant/time_conflicts.h"
#include "shell/wide_list.h"

#include <QComboBox>
#include <QLabel>

class ConflictsTab : public Guarded<QWidget> {
    Q_OBJECT

public:
    explicit ConflictsTab(QWidget *parent);

    void load_days(); // none is chosen then
    void forget();    // the conflicts found
    void drop_gone_matches();

protected:
    void showEvent(QShowEvent *event) override;

private:
    // Conflicts of one kind: the days that have some.
    struct Kind {
        QComboBox *days;
        QLabel *mark; // yellow while there are any
    };
    void arrange();
    QLayout *make_compile_column();
    QLayout *make_kind(const Kind &kind, const char *load_name, const QString &caption, ConflictKind which);
    QLayout *make_list_row();

    bool has_valid_minutes();
    void compile();
    void purge();
    void show_found();
    void load(const Kind &kind, ConflictKind which);
    const std::vector<TimeConflict> &found(ConflictKind which) const;

    const Words words_;
    TimeConflicts found_;
    ConflictKind loaded_ = ConflictKind::None; // into the list, with this day
    QString loaded_day_;

    LineList *days_;
    TextBox *minutes_;
    Kind players_, courts_;
    QLabel *title_;
    WideList *list_;
};
