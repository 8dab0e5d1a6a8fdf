/*
 * Checks the dialog that edits an event filter given as one string of parts, each closed by "^". A
 * test passes a filter in, acts on the open dialog and compares the string that ask_event_filter
 * returns, or the empty optional after a cancel.
 */
#include "events/admin_events_setfilter.h"

#include "support/hands.h"
#include "support/shell.h"

namespace {

struct AdminEventsSetfilterTest : testing::Test, TestShell {
    // Accepts the dialog with Command1 after the steps, unless they have closed it themselves, as
    // a click on Command2 does.
    std::optional<QString> filter_after(const QString &filter, std::function<void(QWidget *dialog)> steps)
    {
        when_window_opens([=](QWidget *dialog) {
            steps(dialog);
            if (dialog->isVisible())
                click(dialog, "Command1");
        });
        return ask_event_filter(shell().main_window(), filter);
    }
};

TEST_F(AdminEventsSetfilterTest, hands_back_what_it_shows)
{
    const QString filter = "doubles^mixed^teams only^draw not done^has entries^event name^";
    EXPECT_EQ(
        filter_after(filter,
                     [](QWidget *dialog) { EXPECT_EQ(dialog->focusWidget()->objectName(), "Command1"); }),
        filter);
    EXPECT_EQ(filter_after("0", [](QWidget *) {}), "*^*^*^*^*^event number^");
    // Parts the dialog doesn't offer fall back one by one: "pairs" and the blank become "*",
    // "either" is kept, and the unusable order "sex" becomes "event number".
    EXPECT_EQ(filter_after("pairs^^either^*^*^sex^", [](QWidget *) {}), "*^*^either^*^*^event number^");
    EXPECT_EQ(filter_after(filter, [](QWidget *dialog) { click(dialog, "Command2"); }), std::nullopt);
}

TEST_F(AdminEventsSetfilterTest, everything_keeps_the_order)
{
    EXPECT_EQ(filter_after("doubles^mixed^teams only^draw done^has entries^drawdone^",
                           [](QWidget *dialog) { click(dialog, "Label6"); }),
              "*^*^*^*^*^drawdone^");
}

} // namespace
