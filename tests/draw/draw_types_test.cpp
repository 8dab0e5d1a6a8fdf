/*
 * Takes a knockout from the refusal without players through making, saving, loading and showing,
 * then builds a draw from the places listed in the force_draw table. Making yields a draw in
 * memory, and load finds it once save_draw has run.
 */
#include "draw/draw_types.h"

#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "support/shell.h"

#include <gtest/gtest.h>

namespace {

TEST(DrawTypes, AKnockoutIsMadeSavedLoadedAndShown)
{
    TestShell t;
    const Event event = *read_event(t.db, t.add_event("mens singles"));
    const DrawType &knockout = *draw_type("ko");
    EXPECT_EQ(knockout.make(t.db, event).refusal, "no players");

    for (const char *name : {"Ann Lee", "Bea Roy", "Cid Moe"}) {
        // Relies on first names of three letters: "Ann Lee" is cut into "Ann" and "Lee".
        t.add_player(QString(name).left(3), QString(name).mid(4));
        t.add_entry(event.eid, name);
    }
    const MadeDraw made = knockout.make(t.db, event);
    ASSERT_TRUE(made.draw);
    EXPECT_TRUE(made.draw->never_saved);
    EXPECT_FALSE(knockout.load(t.db, event)) << "making stores nothing";

    save_draw(t.db, event, *made.draw);
    const auto loaded = knockout.load(t.db, event);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->names(), made.draw->names());
    const std::unique_ptr<DrawView> view(
        knockout.make_view(*loaded, event, {"Open", "mens singles"}, nullptr));
    EXPECT_GT(view->handle_place(2).left(), view->handle_place(0).left());
}

TEST(DrawTypes, AForcedDrawIsAKnockoutOfAnyEvent)
{
    TestShell t;
    Event event = *read_event(t.db, t.add_event("group"));
    // Changed in this copy and not in the table, to show that a forced draw becomes a knockout
    // whatever the event asks for.
    event.drawtype = "rr";
    EXPECT_EQ(force_draw(t.db, event).refusal, "No force draw configuration defined");

    t.add_entry(event.eid, "Ann Lee");
    t.db.run("insert into force_draw (eid, pos, player) values (?, 1, 'Ann Lee'), (?, 2, 'bye')",
             {event.eid, event.eid});
    const MadeDraw made = force_draw(t.db, event);
    ASSERT_TRUE(made.draw);
    EXPECT_EQ(made.draw->drawtype(), "ko");
    EXPECT_TRUE(made.draw->made_by_force_draw);
    // The cast to a reference throws if the draw is no knockout sheet, which fails the test.
    EXPECT_TRUE(dynamic_cast<KnockoutSheet &>(*made.draw).side(2, 1).is_open()); // her place can still change
    save_draw(t.db, event, *made.draw);
    EXPECT_EQ(t.db.text("select drawtype from events"), "ko");
}

} // namespace
