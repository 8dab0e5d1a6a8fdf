/*
 * Drives the window that names a court, for one day or for all days. The result is the new name,
 * which may be empty, or no value when the window is cancelled, so a caller can tell clearing from
 * cancelling.
 */
#include "schedule/days/set_court_name.h"

#include "support/hands.h"
#include "support/shell.h"

#include <QClipboard>
#include <QLabel>
#include <QLineEdit>

namespace {

struct SetCourtNameTest : testing::Test, TestShell {
    SetCourtNameTest()
    {
        db.run("insert into scheduledays_courts (sdate, cid, courtname) values ('fri05oct07', -1, 'Hall'),"
               " ('sat06oct07', -1, 'Hall')");
    }
    auto open(std::function<void(QWidget *window)> steps)
    {
        when_window_opens(std::move(steps));
        return set_court_name(shell().main_window(), {"fri05oct07", -1}, "Hall");
    }
    QString names() { return db.text("select group_concat(courtname) from scheduledays_courts"); }
};

TEST_F(SetCourtNameTest, ACourtIsNamedOnOneDayOrOnAll)
{
    EXPECT_EQ(open([](QWidget *window) {
                  EXPECT_EQ(find<QLabel>(window, "Label2")->text(), "first available");
                  EXPECT_EQ(find<QLineEdit>(window, "Text1")->text(), "Hall");
                  // Typing replaces the old name. The apostrophe is dropped here and also from the
                  // pasted text, so a filter on key presses alone would not be enough.
                  type(find<QWidget>(window, "Text1"), "King's ");
                  QGuiApplication::clipboard()->setText("Queen's");
                  QTest::keyClick(find<QWidget>(window, "Text1"), Qt::Key_V, Qt::ControlModifier);
                  click(window, "Command1");
              }),
              "Kings Queens");
    EXPECT_EQ(names(), "Kings Queens,Hall");

    EXPECT_EQ(open([](QWidget *window) {
                  type(find<QWidget>(window, "Text1"), "");
                  click(window, "Check2");
                  click(window, "Command1");
              }),
              "");
    // Check2 reached both days: two empty names joined give a lone comma, while nulls would be
    // skipped by group_concat.
    EXPECT_EQ(names(), ",");
    EXPECT_EQ(open([](QWidget *window) { click(window, "Command2"); }), std::nullopt);
}

} // namespace
