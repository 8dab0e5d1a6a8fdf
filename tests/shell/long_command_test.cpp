#include "shell/long_command.h"

#include "support/hands.h"
#include "support/shell.h"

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
    click(&button);
    EXPECT_EQ(clicks, 1);
}
