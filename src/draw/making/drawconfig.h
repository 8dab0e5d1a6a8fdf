// Prepares an event's draw: its type, its seeds in their order, who plays and who is a reserve, and the
// places for wildcards and qualifiers.
#pragma once

#include "draw/making/entry_group_list.h"
#include "events/event_rules.h"
#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"

#include <QComboBox>
#include <QFormLayout>
#include <QPushButton>

class DrawConfig : public Dialog {
    Q_OBJECT

public:
    explicit DrawConfig(QWidget *caller);
    bool init(qint64 eid);

protected:
    bool has_unsaved_work() const override;
    bool save_work() override;

private:
    // The director types a count, and sets it to see the draw size that results.
    struct Places {
        qint64 DrawSetup::*count;
        TextBox *typed;
        QLabel *set;
    };

    void arrange();
    QLayout *make_moves(EntryGroupList *above, const char *up, const char *down, EntryGroupList *below);
    Places make_places(QFormLayout *form, const QString &caption, qint64 DrawSetup::*count,
                       const std::array<const char *, 4> &names);
    QPushButton *make_remove_button(const char *name, EntryGroupList *from);
    void show_type();
    void make_read_only();
    void choose_type(int item);
    void show_entries();
    void show_drawsize();
    void move(EntryGroupList *from, EntryGroupList *to);
    void move_seed(int by);
    void set_places(const Places &places);
    void remove_selected(EntryGroupList *from);
    QStringList shown() const; // all that "save" would store

    Event event_;
    DrawSetup setup_; // as it is on screen; a count that was typed but not set isn't in it yet
    std::optional<QStringList> loaded_; // what was shown then; none: a drawn event can't be saved
    QComboBox *type_;
    EntryGroupList *seeds_, *players_, *reserves_;
    Places wildcards_, qualifiers_;
    QLabel *drawsize_, *read_only_notice_;
    QPushButton *remove_players_, *remove_reserves_;
    QList<QWidget *> editing_; // what a drawn event leaves disabled
};
