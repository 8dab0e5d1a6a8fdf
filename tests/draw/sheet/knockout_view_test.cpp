/*
 * Drives a knockout draw's on-screen view with synthetic mouse and tool tip events and checks what
 * it reports, shows and stores. The fixture saves a draw of eight, loads it back and shows a view
 * on it, while handlers turn clicks into short texts collected in one list. Tests take cell areas
 * from a layout computed apart from the view, so both must rest on the same titles, size and
 * settings. The sheet is shared with the view: changes on either side are seen by the other.
 */
#include "draw/sheet/knockout_view.h"

#include "core/program.h"
#include "draw/saved_draws.h"
#include "platform/controls/handler.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QHelpEvent>
#include <QSignalSpy>
#include <QTextDocumentFragment>
#include <QToolTip>

namespace {

std::vector<Side> eight_sides()
{
    std::vector<Side> sides;
    // The first field differs from the short names, so a test can tell which of them the view
    // shows.
    for (const QString name : {"Ann", "Bob", "Cid", "Dan", "Eva", "Fay", "Gus", "Hal"})
        sides.push_back({"Full " + name, name, name, "ger", "", "", ""});
    return sides;
}

// A saved draw of 8 on the screen.
struct KnockoutViews : ::testing::Test, TestShell {
    const Event drawn = *read_event(db, add_event("mens singles"));
    // Declared before the view, which refers to it: members are destroyed in reverse order, so the
    // view goes first.
    std::unique_ptr<KnockoutSheet> sheet;
    std::unique_ptr<KnockoutView> view;
    QStringList noted;

    KnockoutViews()
    {
        KnockoutSheet made(eight_sides());
        made.never_saved = true;
        save_draw(db, drawn, made);
        // Must run between saving and loading: the rows have to exist, and the sheet picks the
        // values up on loading. Row 1.3 is the first-round match whose upper side stands at place
        // 3, which is match 2 (2 * 2 - 1 = 3).
        db.run("update schedule set scheduledate='mon12jun06', nbat='at ', matchtime='10:30', cid=5, "
               "matchnumber_live=3 where mt='1.3'");
        sheet = load_knockout(db, drawn.eid);
        view = std::make_unique<KnockoutView>(*sheet, drawn, DrawTitles{"Open", "mens singles"}, nullptr);
        view->show();

        const auto note = [this](const QString &text) { noted += text; };
        const auto place_noter = [note](const QString &what) {
            return [=](KnockoutView &, int place) { note(what + QString::number(place)); };
        };
        const auto match_noter = [note](const QString &what) {
            return [=](KnockoutView &, int round, int match) {
                note(what + QString::number(round) + "/" + QString::number(match));
            };
        };
        knockout_clicks() = {
            .name_pressed =
                [note](KnockoutView &, SheetPlace place, Qt::MouseButton button) {
                    note((button == Qt::LeftButton ? "left " : "right ") + place.text());
                },
            .first_round_name_right_pressed = place_noter("menu "),
            .score_pressed = match_noter("score "),
            .score_double_clicked = match_noter("scores "),
            .position_clicked = place_noter("position "),
            .country_clicked = place_noter("country "),
            .seed_clicked = place_noter("seed "),
        };
        on(view.get(), &DrawView::handle_clicked, view.get(),
           [note](int match) { note("handle " + QString::number(match)); });
    }
    // The handlers are global and capture this fixture, so they are cleared before its members go;
    // otherwise later clicks would write into a dead list.
    ~KnockoutViews() override { knockout_clicks() = {}; }

    // Reads the setting at each call, so a test that changes draw.icc must ask for a new layout
    // instead of keeping an old one.
    SheetLayout layout() const
    {
        return {8, program().config.on("draw.icc"), title_heights({"Open", "mens singles"}, 8)};
    }
    void press(const QRect &area, Qt::MouseButton button = Qt::LeftButton)
    {
        QTest::mouseClick(view.get(), button, {}, in_pixels(area).center());
    }
    QString tip(const QRect &area)
    {
        const QPoint point = in_pixels(area).center();
        QHelpEvent help(QEvent::ToolTip, point, view->mapToGlobal(point));
        QApplication::sendEvent(view.get(), &help);
        // Reducing the HTML to plain text lets tests compare what a user reads; markup inside data
        // survives only if the view escaped it.
        return QTextDocumentFragment::fromHtml(QToolTip::text()).toPlainText();
    }
};

TEST_F(KnockoutViews, ClicksTellWhatWasMeant)
{
    const SheetLayout all = layout();
    press(all.name(1, 3));
    // A right click on a first-round name goes to its own handler, which gets just the place; in
    // later rounds name_pressed receives it with the button.
    press(all.name(1, 3), Qt::RightButton);
    press(all.name(2, 3));
    press(all.name(4, 1), Qt::RightButton);
    press(all.position(8));
    press(all.country(2));
    press(all.seed(1));
    // Handles are numbered from 0 through the rounds: the first round has 0 to 3, so the first
    // match of round 2 is 4.
    press(all.handle(2, 1));
    press(all.score(1, 3));
    QTest::mouseDClick(view.get(), Qt::LeftButton, {}, in_pixels(all.score(1, 3)).center());
    // A press on a header adds nothing to the list.
    press(all.header(1));
    EXPECT_EQ(noted.join(", "),
              "left 1.3, menu 3, left 2.3, right 4.1, position 8, country 2, seed 1, handle 4, "
              "score 1/3, scores 1/3");
}

TEST_F(KnockoutViews, ToolTipsSayWhatTheCellsHaveNoRoomFor)
{
    const SheetLayout all = layout();
    EXPECT_EQ(tip(all.name(1, 3)), "Full Cid");
    // Nobody has reached this place yet, so the tip tells the live number and court of the match
    // that feeds it, first-round match 2.
    EXPECT_EQ(tip(all.name(2, 2)), "m3c5");
    EXPECT_EQ(tip(all.handle(1, 2)), "mid=2,position=3,court=5,day/time=mon12jun06 at 10:30");
    sheet->match(3, 1).long_score = "<b>6-1";
    EXPECT_EQ(tip(all.score(3, 1)), "<b>6-1");
}

TEST_F(KnockoutViews, OptionsShowAtOnce)
{
    program().change_setting("draw.icc", "0");
    press(layout().seed(1));
    program().change_setting("draw.imatch_handle_state", "0");
    // With the handles switched off, the same spot belongs to the name, so the click is noted as
    // 1.1.
    press(layout().handle(1, 1));
    EXPECT_EQ(noted.join(", "), "seed 1, left 1.1");
}

TEST_F(KnockoutViews, AnEditIsShownOnlyWhenItIsStored)
{
    QSignalSpy edited(view.get(), &DrawView::edited);
    KnockoutSheet changed = *sheet;
    changed.side(2, 1) = changed.side(1, 2);
    view->take_edited(changed, {{1, 2}});
    EXPECT_TRUE(has_unsaved_edits(db, drawn.eid));
    EXPECT_EQ(sheet->side(2, 1).name, "Full Bob");
    EXPECT_EQ(edited.count(), 1);

    // Makes each later update of the schedule fail, so the second edit throws and the shared sheet
    // must still hold Bob, not Ann.
    db.run("create trigger full before update on schedule begin select raise(abort, 'disk full'); end");
    changed.side(2, 1) = changed.side(1, 1);
    EXPECT_THROW(view->take_edited(changed, {{1, 1}}), DatabaseError);
    EXPECT_EQ(sheet->side(2, 1).name, "Full Bob");
}

TEST_F(KnockoutViews, ScrollsNoFurtherThanNeeded)
{
    const QRect final = view->handle_place(6);
    EXPECT_EQ(view->scrolling_to_handle(6, view->size()), QPoint(0, 0));
    // This size ends exactly at the handle's last pixel, yet the view scrolls 2 right and 6 down,
    // leaving a margin beyond the handle.
    EXPECT_EQ(view->scrolling_to_handle(6, {final.right() + 1, final.bottom() + 1}), QPoint(2, 6));
    EXPECT_EQ(view->scrolling_to_place(8, {10, 18}).y(), in_pixels(layout().name(1, 8)).top() + 2);
}

} // namespace
