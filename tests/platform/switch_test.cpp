/*
 * Tests how a switch is turned by mouse, keys and code, and that its background shows its state. A
 * slot collects what the signal reports, so the tests see both the state and who was told of it.
 */
#include "platform/controls/switch.h"

#include "support/hands.h"

TEST(Switch, MouseAndSpaceTurnItOver)
{
    Switch flag("hfr", "hfr", Switch::Look::Flag);
    flag.show();
    std::vector<bool> switched;
    QObject::connect(&flag, &Switch::switched, [&](bool on) { switched.push_back(on); });
    click(&flag);
    QTest::keyClick(&flag, Qt::Key_Space);
    QTest::keyClick(&flag, Qt::Key_Return);
    QTest::mouseClick(&flag, Qt::RightButton);
    flag.set_on(true);
    // The left click gave true and Space gave false. Return and the right button did nothing, and
    // set_on changed the state without a signal.
    EXPECT_EQ(switched, std::vector({true, false}));
    EXPECT_TRUE(flag.is_on());
}

TEST(Switch, ADoubleClickMarksAWinner)
{
    Switch side("lblmt", "Ann Lee", Switch::Look::Winner);
    side.show();
    click(&side);
    // The click above turned it on; if this press turned it over again, a double click would leave
    // no winner.
    QTest::mouseDClick(&side, Qt::LeftButton); // the second press alone
    EXPECT_TRUE(side.is_on());
}

TEST(Switch, ItsColourShowsItsState)
{
    const QPalette desktop = QApplication::palette();
    const struct {
        Switch::Look look;
        bool on;
        QColor colour;
    } cases[] = {
        {Switch::Look::Flag, true, QColor(255, 255, 192)},
        {Switch::Look::Flag, false, desktop.color(QPalette::Base)},
        {Switch::Look::Filter, true, Qt::white},
        {Switch::Look::Filter, false, desktop.color(QPalette::Button)},
    };
    for (const auto &c : cases) {
        Switch label("label", "", c.look);
        label.resize(40, 20);
        label.set_on(c.on);
        // The text is empty, so the middle of the 40 by 20 label shows the background and no
        // letter.
        EXPECT_EQ(label.grab().toImage().pixelColor(20, 10), c.colour) << int(c.look) << c.on;
    }
}
