// The result of any match, loaded by its id
#pragma once

#include "draw/results/loaded_match.h"
#include "draw/results/points_box.h"
#include "platform/controls/line_list.h"
#include "platform/controls/switch.h"
#include "shell/dialog.h"
#include "shell/shell.h"

#include <QCheckBox>
#include <QPushButton>
#include <QStackedWidget>
#include <functional>

// What the caller does after each save: its list shows the match anew, or, with "hold refresh", that line
// alone.
using AfterResult = std::function<void(qint64 sid, bool hold_refresh)>;

// Shows the window, with this match unless it is 0, and returns when the director has closed it.
void add_result(
    qint64 sid, const AfterResult &after_save = [](qint64, bool) {});

class AddResult : public Dialog {
    Q_OBJECT

public:
    explicit AddResult(QWidget *caller);
    bool init(qint64 sid, const AfterResult &after_save);
    void reject() override;

protected:
    // Sees what leaves the id box, and keys that are a step ahead of the cursor or behind it.
    bool eventFilter(QObject *control, QEvent *event) override;
    bool has_unsaved_work() const override;
    bool save_work() override;

private:
    void arrange();
    void arrange_scores();
    QPushButton *make_match_button(const char *name, const QString &caption, const QString &tip,
                                   void (*run)(qint64 sid));
    void with_match(const std::function<void(qint64 sid)> &run); // or says that none is loaded

    bool is_early(int key, const TextBox *box) const;
    bool is_late(int key, const TextBox *box) const;
    bool names_another_match() const; // the id box: than the loaded one
    // False: it can't have a result, or the loaded one stays, and the director knows why.
    bool load_typed();
    bool load(qint64 sid);
    void show_id(const QString &sid);
    void show_id_of_unsaved_work();
    bool refuse_id(const QString &reason);
    void show_sides();
    void show_stored_winner();
    void show_scores();
    TextBox *first_box() const; // for the score, or the points from which it follows
    void go_to_score();
    bool has_typed_points_first() const;

    void mark(Switch *clicked);
    void follow_points();
    bool check_boxes();
    MatchResult typed_result() const;
    bool may_lose_winner(const MatchResult &result);
    bool store(const MatchResult &result);
    void end_typing();
    void save();
    void confirm_save();

    AfterResult after_save_;
    std::optional<LoadedMatch> match_;
    // As the controls had it when the match was loaded, or when it was saved or refused since: the director
    // knows what is stored.
    MatchResult unchanged_;
    const TextBox *led_to_ = nullptr; // by the winner, if he was marked by keys
    int early_tabs_ = 0;              // that would have led there from him

    TextBox *sid_;
    TextArea *details_;
    Switch *top_, *bottom_;
    TextBox *score_, *long_score_;
    PointsBox *points1_, *points2_;
    TextBox *rr_score_, *rr_long_score_;
    QStackedWidget *scores_; // of a knock-out match or of a round robin
    QWidget *lock_;          // why the winner is fixed
    QPushButton *following_;
    LineList *on_save_;
    QCheckBox *hold_refresh_;
    QPushButton *save_, *close_;
};
