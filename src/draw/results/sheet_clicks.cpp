/*
 * Connects clicks in the knock-out sheet to the entry of results. Changes are made in a copy of
 * the view's sheet, which is then handed to take_edited together with the places that changed.
 * Pressing a name sends a side on or takes it back. Scores are typed into a box on the sheet, or
 * edited in a dialog along with the long score, and both ways end in change_scores.
 */
#include "draw/results/sheet_clicks.h"

#include "draw/results/addlongscore.h"
#include "draw/results/score_box.h"
#include "draw/results/sheet_results.h"
#include "platform/controls/handler.h"
#include "platform/message_box.h"

#include <QPointer>

namespace {

void press_name(KnockoutView &view, SheetPlace place, Qt::MouseButton button)
{
    if (button != Qt::LeftButton && button != Qt::RightButton)
        return;
    KnockoutSheet sheet = view.sheet();
    const SheetEdit edit = button == Qt::LeftButton ? send_on(sheet, place) : take_back(sheet, place);
    if (!edit.refusal.isEmpty())
        return show_message(edit.refusal);
    // Neither a refusal nor a change: the click meant nothing, and the view is left as it is.
    if (edit.changed.empty())
        return;
    view.follow_winner(edit.changed.front(), button == Qt::LeftButton); // the edit may end in another view
    view.take_edited(sheet, edit.changed);
}

void change_scores(KnockoutView &view, int round, int match, const QString &score, const QString &long_score)
{
    KnockoutSheet sheet = view.sheet();
    SheetMatch &changed = sheet.match(round, match);
    changed.score = score;
    changed.long_score = long_score;
    // The bottom place stands for the match: match 3 lies on places 5 and 6, so 6 is reported.
    view.take_edited(sheet, {{round, 2 * match}});
}

void edit_both_scores(KnockoutView &view, int round, int match)
{
    const KnockoutSheet &sheet = view.sheet();
    const Side &top = sheet.side(round, 2 * match - 1);
    const Side &bottom = sheet.side(round, 2 * match);
    const Side &winner = sheet.side(round + 1, match);
    const SheetMatch &played = sheet.match(round, match);
    MatchScores scores{top.name, bottom.name, {}, played.score, played.long_score};
    // The winner is found by comparing the name in the next round with both sides. The check for
    // an open place keeps an empty winner from matching a side that is empty too; scores.winner
    // then stays unset, as it does for a name that fits neither side.
    if (!winner.is_open() && winner.name == top.name)
        scores.winner = Half::Top;
    else if (!winner.is_open() && winner.name == bottom.name)
        scores.winner = Half::Bottom;
    edit_scores(&view, scores, [&](const QString &score, const QString &long_score) {
        change_scores(view, round, match, score, long_score);
    });
}

// The text box lies on the sheet for as long as the director works in it; each change is stored at once.
void type_score(KnockoutView &view, int round, int match)
{
    auto *box = new ScoreBox("score", &view);
    const auto show_score = [&view, box, round, match] {
        box->set_value(view.sheet().match(round, match).score);
    };
    on(box, &ScoreBox::textEdited, box, [&view, round, match](const QString &score) {
        // The long score is read from the view at each edit, since the dialog may have changed it
        // after the box was opened.
        change_scores(view, round, match, score, view.sheet().match(round, match).long_score);
    });
    // The press that opened the box may have been the first of the two.
    on(box, &ScoreBox::double_clicked, box, [&view, box, show_score, round, match] {
        // The box can be deleted while the dialog is up, and the QPointer then reads as null where
        // a plain pointer would dangle.
        const QPointer<ScoreBox> here = box;
        edit_both_scores(view, round, match);
        if (!here || !here->isVisible()) // another computer has changed the draw, which was loaded again
            return;
        show_score();
        box->type_anew();
    });
    on(box, &ScoreBox::left, box, [box] {
        box->hide();
        // The signal comes from the box's own focusOutEvent, so deleting the box outright would
        // destroy it while that method is still running.
        box->deleteLater();
    });

    QFont font;
    font.setPixelSize(large_font);
    box->setFont(font);
    box->setFrame(false);
    box->setGeometry(view.score_place(round, match));
    show_score();
    box->show();
    box->type_anew();
}

} // namespace

void take_results_in_sheet(KnockoutClicks &clicks)
{
    clicks.name_pressed = press_name;
    clicks.score_pressed = type_score;
    clicks.score_double_clicked = edit_both_scores;
}

void send_byes_through(KnockoutView &view)
{
    KnockoutSheet sheet = view.sheet();
    // This is the overload for a sheet, which edits the copy in place and lists the places it sent
    // on.
    const std::vector<SheetPlace> changed = send_byes_through(sheet);
    if (!changed.empty())
        view.take_edited(sheet, changed);
}
