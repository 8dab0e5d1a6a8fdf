/*
 * While a LongCommand object exists, the program's windows take no clicks or keys and neither the
 * program nor the tournament closes, yet a message box can still be answered.
 */
#include "shell/long_command.h"

#include "support/hands.h"
#include "support/shell.h"

#include <QMessageBox>
#include <QPushButton>

TEST(LongCommand, TakesNoClicksAndKeysAndLetsNothingClose)
{
    TestShell program;
    QPushButton button("save");
    int clicks = 0;
    QObject::connect(&button, &QPushButton::clicked, [&] { ++clicks; });
    button.show();
    {
        const LongCommand command;
        click(&button);
        QTest::keyClick(&button, Qt::Key_Space);
        command.repaint_windows();
        EXPECT_FALSE(shell().close_program());
        shell().close_tournament();
    }
    EXPECT_EQ(clicks, 0);
    EXPECT_TRUE(::program().tournament_open());
    // The same button counts again once the block has ended, so the zero above is the command's
    // doing and not that of a dead button.
    click(&button);
    EXPECT_EQ(clicks, 1);
}

TEST(LongCommand, LetsAMessageBeAnswered)
{
    TestShell program;
    const LongCommand command;
    QMessageBox box(QMessageBox::NoIcon, "", "cannot read the tournament", QMessageBox::Ok);
    QMetaObject::invokeMethod(
        &box,
        [&] {
            click(box.button(QMessageBox::Ok));
            // If the click were swallowed, exec() would never return. Ending the box with -1 turns
            // that hang into a failed comparison.
            if (box.isVisible())
                box.done(-1);
        },
        Qt::QueuedConnection);
    EXPECT_EQ(box.exec(), QMessageBox::Ok);
}
