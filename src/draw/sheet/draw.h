// The draw window: one event at a time with its draw, and every command that makes, saves and deletes draws
#pragma once

#include "draw/draw_types.h"
#include "draw/making/countries.h"
#include "draw/sheet/draw_options.h"
#include "platform/message_box.h"
#include "shell/shell.h"

#include <QComboBox>
#include <QPushButton>
#include <QScrollArea>
#include <optional>

class Draw : public FeatureWindow {
    Q_OBJECT

public:
    explicit Draw(QWidget *parent);
    ~Draw() override;

    void prepare() override;
    void about_to_show() override;
    bool may_leave(Leaving why) override;

    void choose_event(qint64 eid);           // a draw that is shown already is left alone
    void show_match(qint64 sid);             // loads its event, marks it and brings this window to the front
    DrawView *view() const { return view_; } // nullptr: no draw is shown
    void refresh();
    void ask_to_keep_all_edits();         // draw by draw, before any is loaded
    void show_r1_match_handle(int place); // of a knock-out draw: marks its match

    // What "No" to "save changes?" does with the unsaved work; with `Stay` nothing else happens either.
    enum class AfterNo { Drop, Keep, Stay };
    bool leave_draw(AfterNo after_no); // false: the work stays, and so does the director

protected:
    bool focusNextPrevChild(bool next) override;

private:
    enum class Scroll { ToStart, Stay };

    void lay_out();
    void fill_actions();
    void add_event_action(const QString &text, std::function<void()> run);
    void add_registered_action(const QString &text, CommandId command); // gets the event's id

    void load_event_list();
    void show_event_in_list();
    QString hidden_events(const QString &text) const; // with their number for "%1"; empty: none is
    void mark_event_as_drawn(bool drawn);
    void set_event_filter();
    void refresh_event_filter();
    void events_changed();

    void load_event(qint64 eid, Scroll scroll);
    void show_draw(std::unique_ptr<EventDraw> draw, Scroll scroll);
    void unload_draw();
    void tell_what_is_shown();

    DrawTitles titles() const;
    bool leave_file();
    bool ask_to_save(AfterNo after_no);
    void ask_to_keep_edits(const Event &event); // that a crash has left, or another computer makes
    void drop_edits();
    bool is_drawn_elsewhere() const;
    bool are_edits_gone() const;
    bool reload_and_tell_if_edits_are_gone();
    bool reload_and_tell_if_changed_elsewhere();
    bool has_unsaved_work() const;
    void show_unsaved_work();
    bool save(); // false: the draw refused, and said why
    void save_and_type_on();

    void do_draw();
    void force_draw();
    void replace_draw(MadeDraw made, const QStringList &left_out);
    void do_all_draws();
    bool may_delete_draw(Start start);   // the saved one, with all that goes with it
    bool delete_shown_draw(Start start); // false: the director declined
    void delete_all();
    void rollback();
    void close_draw();
    void close_event();
    void save_to_image();
    void print();

    bool is_typed_in() const;          // the draw
    void type_in(int box);             // of the draw, in place of what it holds; -1: there is none
    void type_on(int typed, int next); // by Enter or Tab, from one box to another
    bool has_scored_lately() const;
    bool stays_after_winner(int match); // as the view asks
    void scroll_to(const QPoint &position);
    void open_handle(int match);

    std::optional<Event> event_;
    std::unique_ptr<EventDraw> draw_; // none: the event is undrawn, or no event is chosen
    DrawView *view_ = nullptr;        // in the scroll area, which owns it
    QStringList edits_;               // made since the last save, as `edited_values` has them
    QSet<int> scored_;                // matches whose winners are marked next: Enter or Tab has led on from
    int led_to_ = -1;                 // their scores, to this box at last
    QDateTime scored_at_;             // the last of them, or the last winner
    RegisterCopies registered_;

    QComboBox *events_;
    CommandMenu *actions_;
    DrawOptions *options_;
    QPushButton *save_, *show_in_schedule_;
    QScrollArea *area_;
};

Draw &draw_window(); // the one of the open tournament
