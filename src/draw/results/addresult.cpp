#include "draw/results/addresult.h"

#include "core/box_checks.h"
#include "core/numbers.h"
#include "core/setting_box.h"
#include "core/text.h"
#include "draw/results/score_checks.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "shell/draw_behind.h"
#include "shell/windows.h"

#include <QGridLayout>
#include <QKeyEvent>

namespace {

const QString on_save_key = "addres.onsave";
const QString winner_is_fixed = "following round played, cannot change winner";

void add_field(QGridLayout *grid, int row, int column, const QString &caption, QWidget *box)
{
    grid->addWidget(make_label("", caption, grid->parentWidget()), row, 2 * column);
    grid->addWidget(box, row, 2 * column + 1);
}

void show_side(Switch *label, const Side &side)
{
    label->setText(in_brackets(side.seeding) + side.name);
    label->setToolTip(plain_tip(side.name + "=" + side.first_round_name + "=" + side.sub_round_name));
}

// Tab passes a locked box: a score typed there would go nowhere.
void lock_box(TextBox &box, bool is_locked)
{
    box.setReadOnly(is_locked);
    box.setFocusPolicy(is_locked ? Qt::ClickFocus : Qt::StrongFocus);
}

} // namespace

void add_result(qint64 sid, const AfterResult &after_save)
{
    show_dialog<AddResult>(sid, after_save);
    renew_draw_behind(); // "sid" may have brought it there
}

AddResult::AddResult(QWidget *caller)
    : Dialog("addresult", "add result", caller),
      sid_(new TextBox("Text1", 32767, this, Holds::Value)),
      details_(new TextArea("Text2", 60000, this)),
      top_(new Switch("lblmt", "", Switch::Look::Winner, this)),
      bottom_(new Switch("lblmb", "", Switch::Look::Winner, this)),
      score_(new TextBox("txtscore", 32767, nullptr, Holds::Score)),
      long_score_(new TextBox("txtlscore", 32767, nullptr, Holds::Score)),
      points1_(new PointsBox("rr_points1")),
      points2_(new PointsBox("rr_points2")),
      rr_score_(new TextBox("rr_score", 32767, nullptr, Holds::Score)),
      rr_long_score_(new TextBox("rr_longscore", 32767, nullptr, Holds::Score)),
      scores_(new QStackedWidget(this)),
      lock_(new QWidget(this)),
      following_(make_button("Command4", "", lock_,
                             [this] {
                                 sid_->setFocus();
                                 sid_->set_value(following_->text());
                                 load_typed();
                             })),
      on_save_(new LineList("list1", this)),
      hold_refresh_(make_setting_box("Check1", "hold refresh", "hold_refresh_on_add_result", this)),
      save_(make_main_button("Command1", "save", this, [this] { save(); })),
      close_(make_button("Command2", "close", this, [this] { close(); }))
{
    arrange();
    for (QWidget *control : findChildren<QWidget *>()) {
        control->installEventFilter(this);
        if (!qobject_cast<TextBox *>(control)) // a click on it leaves the cursor where one types
            control->setFocusPolicy(Qt::FocusPolicy(control->focusPolicy() & Qt::TabFocus));
    }
    for (Switch *side : {top_, bottom_}) {
        side->setEnabled(false); // no match is loaded
        on(side, &Switch::switched, this, [this, side] { mark(side); });
    }
    rr_score_->drop(refused_in_scores);
    for (PointsBox *points : {points1_, points2_})
        on(points, &PointsBox::points_typed, this, [this] { follow_points(); });
    on(sid_, &QLineEdit::returnPressed, this, [this] { load_typed(); });

    on_save_->set_lines({{"beep confirm"}, {"ok confirm"}, {"close confirm"}});
    on_save_->select_quietly(on_save_->line_of_text(program().config.text(on_save_key)));
    on(on_save_, &LineList::line_clicked, this,
       [this](int line) { program().change_setting(on_save_key, on_save_->text(line)); });
}

bool AddResult::init(qint64 sid, const AfterResult &after_save)
{
    after_save_ = after_save;
    if (sid != 0) {
        load(sid);
        go_to_score();
    }
    return true;
}

void AddResult::arrange()
{
    details_->setReadOnly(true);
    details_->setFixedHeight(8 * details_->fontMetrics().lineSpacing());
    on_save_->setFixedHeight(4 * on_save_->fontMetrics().lineSpacing());
    following_->setToolTip("click to load this match");
    QPushButton *load = make_button("Command3", "load", this, [this] {
        sid_->setFocus();
        load_typed();
    });
    for (QWidget *passed : std::initializer_list<QWidget *>{load, details_, following_})
        passed->setFocusPolicy(Qt::NoFocus); // Tab leads from the id to the winner, and on to the score

    auto *match = new QHBoxLayout;
    match->addWidget(make_label("Label5", "match id", this));
    match->addWidget(sid_);
    match->addWidget(load);

    auto *sides = new QGridLayout;
    sides->addWidget(make_label("Label14", "player 1", this), 0, 0, Qt::AlignHCenter);
    sides->addWidget(make_label("Label17", "player 2", this), 0, 2, Qt::AlignHCenter);
    sides->addWidget(top_, 1, 0);
    sides->addWidget(make_label("Label1", "versus", this), 1, 1);
    sides->addWidget(bottom_, 1, 2);
    for (const int column : {0, 2})
        sides->setColumnStretch(column, 1);
    for (Switch *side : {top_, bottom_}) { // the name of a pair may take two lines
        side->setWordWrap(true);
        side->setMinimumHeight(2 * side->fontMetrics().lineSpacing() + 4);
    }

    auto *lock = new QGridLayout(lock_);
    lock->setContentsMargins({});
    lock->addWidget(make_label("Label7", winner_is_fixed, lock_), 0, 0, 1, 2);
    lock->addWidget(make_label("Label8", "following round match id =", lock_), 1, 0);
    lock->addWidget(following_, 1, 1, Qt::AlignLeft);
    keep_space_when_hidden(lock_);
    lock_->hide();

    auto *choices = new QHBoxLayout;
    choices->addWidget(on_save_);
    choices->addWidget(hold_refresh_);
    choices->addStretch();

    arrange_scores();
    auto *content = new QVBoxLayout;
    content->addLayout(match);
    content->addWidget(make_label("Label2", "match details", this));
    content->addWidget(details_);
    content->addLayout(sides);
    content->addWidget(lock_);
    content->addWidget(scores_);
    content->addLayout(choices);
    // These two change the page behind the dialog, which stays.
    QPushButton *in_schedule = make_match_button("Command7", "sis", "show in schedule", [](qint64 sid) {
        shell().run_command(CommandId::ScheduleMatch, sid);
    });
    in_schedule->setEnabled(shell().has_command(CommandId::ScheduleMatch));
    QPushButton *in_draw = make_match_button("Command6", "sid", "show in draw", [](qint64 sid) {
        shell().run_command(CommandId::DrawMatch, sid);
    });
    in_draw->setEnabled(shell().has_command(CommandId::DrawMatch));
    QPushButton *players =
        make_match_button("Command10", "pd", "", [](qint64 sid) { PlayersFsSmall::init2(sid); });
    lay_out(content, {in_schedule, in_draw, players, save_, close_});
    sid_->setFocus();
}

void AddResult::arrange_scores()
{
    const auto add_panel = [this](const char *name) {
        auto *panel = new QWidget(scores_);
        panel->setObjectName(name);
        auto *grid = new QGridLayout(panel);
        grid->setContentsMargins({});
        scores_->addWidget(panel);
        return grid;
    };
    QGridLayout *knockout = add_panel("Picture2");
    add_field(knockout, 0, 0, "score", score_);
    add_field(knockout, 1, 0, "long score", long_score_);
    QGridLayout *round_robin = add_panel("Picture3");
    add_field(round_robin, 0, 0, "score", rr_score_); // as a group has them in the draw
    add_field(round_robin, 0, 1, "points1", points1_);
    add_field(round_robin, 0, 2, "points2", points2_);
    add_field(round_robin, 1, 0, "long score", rr_long_score_);
}

QPushButton *AddResult::make_match_button(const char *name, const QString &caption, const QString &tip,
                                          void (*run)(qint64 sid))
{
    QPushButton *button = make_button(name, caption, this, [this, run] { with_match(run); });
    button->setToolTip(tip);
    return button;
}

void AddResult::with_match(const std::function<void(qint64)> &run)
{
    if (match_)
        run(match_->sid);
    else
        show_message("no " + program().config.words().match + " loaded");
}

// Who has marked the winner by keys is in the score already, and stays there when he goes on to it by Tab.
bool AddResult::is_early(int key, const TextBox *box) const
{
    return key == Qt::Key_Tab && early_tabs_ > 0 && box && box == led_to_ && !box->isModified();
}

// Who types a slip blindly and has passed the players by a Tab too many means the winner by his first blank:
// the score must not be stored without him.
bool AddResult::is_late(int key, const TextBox *box) const
{
    const bool is_untouched = box && scores_->isAncestorOf(box) && box->selectedText() == box->text();
    return key == Qt::Key_Space && match_ && is_untouched && box != led_to_ && sid_->isModified() &&
           typed_result().winner == unchanged_.winner;
}

bool AddResult::names_another_match() const
{
    const QString id = trim_blanks(sid_->value());
    return match_ ? id != QString::number(match_->sid) : !id.isEmpty();
}

// Who types an id and goes on to the winner or the score means that match. What he clicks there still belongs
// to the one before, so the click only loads; in a text box it sets the cursor as well.
bool AddResult::eventFilter(QObject *control, QEvent *event)
{
    const int key = event->type() == QEvent::KeyPress ? static_cast<QKeyEvent *>(event)->key() : 0;
    const auto *box = qobject_cast<TextBox *>(control);
    if (is_early(key, box)) {
        --early_tabs_;
        return true;
    }
    if (is_late(key, box)) {
        refuse_id("mark the winner on his name, or click into the score to go on with it");
        return true;
    }
    const bool leaves = control == sid_ ? key == Qt::Key_Tab || key == Qt::Key_Backtab
                                        : event->type() == QEvent::MouseButtonPress && control != close_;
    // Typed again, a match that can't have a result is refused again: the slip's other keys would press
    // buttons.
    const bool is_refused = control == sid_ && match_ && !match_->can_have_result();
    if (!leaves || !(names_another_match() || is_refused))
        return Dialog::eventFilter(control, event);
    event->accept();
    bool loaded = false;
    run_handler([&] { loaded = load_typed(); });
    return !loaded || !qobject_cast<TextBox *>(control);
}

bool AddResult::load_typed()
{
    show_id(trim_blanks(sid_->value()));
    if (sid_->value().isEmpty())
        return refuse_id("enter " + program().config.words().match + " id");
    if (!validate_integer(*sid_))
        return false;
    const qint64 sid = whole_number(sid_->value());
    show_id_of_unsaved_work();
    return may_leave_work() && load(sid);
}

void AddResult::reject()
{
    show_id_of_unsaved_work();
    Dialog::reject();
}

// "save changes?" is about the loaded match, which stays unless the answer lets it go.
void AddResult::show_id_of_unsaved_work()
{
    if (has_unsaved_work())
        show_id(QString::number(match_->sid));
}

// One that was typed stays a typed one.
void AddResult::show_id(const QString &sid)
{
    if (sid_->value() != sid)
        sid_->set_value(sid);
    if (sid_->hasFocus())
        sid_->selectAll(); // the next id takes its place
}

bool AddResult::load(qint64 sid)
{
    const Words words = program().config.words();
    show_id(QString::number(sid));
    details_->set_value({});
    match_.reset(); // what the dialog still shows is that of no match
    std::optional<LoadedMatch> match = load_match(program().db, sid, words);
    if (!match || match->is_winners_record)
        return refuse_id(words.match + " not found");
    match_ = std::move(match);
    details_->set_value(match_->details);
    show_sides();
    show_scores();
    end_typing();
    if (!match_->can_have_result())
        return refuse_id(QString("%1 %2 doesn't have two players").arg(words.match).arg(sid));
    return true;
}

bool AddResult::refuse_id(const QString &reason)
{
    sid_->type_anew();
    show_message(reason);
    return false;
}

void AddResult::show_sides()
{
    lock_->setVisible(match_->has_fixed_winner());
    if (match_->has_fixed_winner())
        following_->setText(QString::number(match_->following->sid));

    show_side(top_, match_->top);
    show_side(bottom_, match_->bottom);
    show_stored_winner();
    top_->setEnabled(match_->can_win(Half::Top));
    bottom_->setEnabled(match_->can_win(Half::Bottom));
    save_->setEnabled(match_->can_have_result());
}

void AddResult::show_stored_winner()
{
    top_->set_on(match_->result.winner == Half::Top);
    bottom_->set_on(match_->result.winner == Half::Bottom);
}

void AddResult::show_scores()
{
    const MatchResult &stored = match_->result;
    scores_->setCurrentIndex(match_->is_round_robin ? 1 : 0);
    if (!match_->is_round_robin) {
        score_->set_value(stored.score);
        long_score_->set_value(stored.long_score);
        return;
    }
    points1_->set_value(number_text(stored.points1));
    points2_->set_value(number_text(stored.points2));
    rr_score_->set_value(stored.score);
    rr_long_score_->set_value(stored.long_score);
    for (TextBox *points : {points1_, points2_})
        lock_box(*points, match_->scoring == Scoring::WinIsPoint);
    for (TextBox *score : {rr_score_, rr_long_score_})
        lock_box(*score, match_->scoring == Scoring::PointsAlone);
}

TextBox *AddResult::first_box() const
{
    return match_->scoring == Scoring::PointsAlone ? points1_ : match_->is_round_robin ? rr_score_ : score_;
}

// The next text typed takes the place of the stored one, but goes on with one that is being typed.
void AddResult::go_to_score()
{
    if (!match_ || !match_->can_have_result())
        return;
    TextBox *box = first_box();
    if (box == points1_ && box->isModified())
        box = points2_;
    box->type_anew();
    if (box->isModified())
        box->end(false);
}

bool AddResult::has_typed_points_first() const
{
    return match_ && match_->scoring == Scoring::PointsAndScores && focusWidget() == points2_ &&
           points2_->isModified() && !rr_score_->isModified();
}

// A fixed winner can't be changed, but is passed by the same keys: else a slip that is typed again by heart
// would end up in other boxes. A slip that corrects him is refused, before its score is stored beside the old
// one.
void AddResult::mark(Switch *clicked)
{
    if (match_ && match_->has_fixed_winner()) {
        const bool is_other = clicked->is_on();
        show_stored_winner();
        if (is_other) {
            end_typing();
            refuse_id(winner_is_fixed);
            return;
        }
    } else if (clicked->is_on()) {
        (clicked == top_ ? bottom_ : top_)->set_on(false);
    }
    if (match_ && match_->scoring == Scoring::WinIsPoint) {
        points1_->set_value(top_->is_on() ? "1" : "0");
        points2_->set_value(bottom_->is_on() ? "1" : "0");
    }
    const bool is_by_key = clicked->hasFocus();
    if (!scores_->isAncestorOf(focusWidget()) || has_typed_points_first())
        go_to_score();
    led_to_ = is_by_key ? qobject_cast<TextBox *>(focusWidget()) : nullptr;
    early_tabs_ = clicked == top_ ? 2 : 1;
}

void AddResult::follow_points()
{
    if (match_ && match_->scoring == Scoring::PointsAlone)
        rr_score_->set_value(score_of_points(points1_->value(), points2_->value()));
}

bool AddResult::check_boxes()
{
    if (!match_->is_round_robin)
        return check_scores({{"short score", *score_}, {"long score", *long_score_}});
    return check_scores({{"rr score", *rr_score_}}) && check_scores({{"rr long score", *rr_long_score_}}) &&
           validate_double(*points1_) && validate_double(*points2_);
}

MatchResult AddResult::typed_result() const
{
    MatchResult result;
    if (top_->is_on())
        result.winner = Half::Top;
    else if (bottom_->is_on())
        result.winner = Half::Bottom;
    result.score = trim_blanks((match_->is_round_robin ? rr_score_ : score_)->value());
    result.long_score = trim_blanks((match_->is_round_robin ? rr_long_score_ : long_score_)->value());
    if (match_->is_round_robin) {
        result.points1 = points_value(points1_->value());
        result.points2 = points_value(points2_->value());
    }
    return result;
}

bool AddResult::may_lose_winner(const MatchResult &result)
{
    const std::optional<Half> stored = match_->result.winner;
    if (!stored || result.winner)
        return true;
    const QString question =
        QString("%1 will no longer be the winner of %2 %3,continue?")
            .arg((*stored == Half::Top ? match_->top : match_->bottom).name, program().config.words().match)
            .arg(match_->sid);
    return ask(question, "add result", Start::No) == QMessageBox::Yes;
}

// The director knows what is stored and what was refused. What he types next takes the place of it.
void AddResult::end_typing()
{
    unchanged_ = typed_result();
    led_to_ = nullptr;
    for (TextBox *box : scores_->findChildren<TextBox *>())
        box->setModified(false);
}

bool AddResult::has_unsaved_work() const
{
    return match_ && match_->can_have_result() && typed_result() != unchanged_;
}

bool AddResult::save_work()
{
    const MatchResult result = typed_result();
    const bool is_stored = store(result);
    end_typing();
    if (!is_stored)
        return false;
    match_->result = result;
    const BusyPointer busy;
    after_save_(match_->sid, hold_refresh_->isChecked());
    return true;
}

// False: refused, by a message or by the director.
bool AddResult::store(const MatchResult &result)
{
    if (!check_boxes())
        return false;
    if (!may_lose_winner(result)) {
        sid_->type_anew(); // most often the match was entered before, and the next one follows
        return false;
    }
    const BusyPointer busy;
    if (store_result(program(), match_->sid, result))
        return true;
    show_message(program().config.words().match + " not found");
    return false;
}

void AddResult::save()
{
    if (names_another_match()) {
        load_typed();
        return;
    }
    with_match([this](qint64) {
        if (save_work())
            confirm_save();
    });
}

void AddResult::confirm_save()
{
    const int choice = on_save_->current();
    const QString confirmation = choice < 0 ? QString() : on_save_->text(choice);
    if (confirmation == "close confirm") {
        close();
        return;
    }
    if (confirmation == "beep confirm")
        beep();
    if (confirmation == "ok confirm")
        show_done();
    sid_->type_anew(); // ready for the next match
}
