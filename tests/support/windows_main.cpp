/*
 * Runs the window tests in one QApplication, without a real display unless QT_QPA_PLATFORM is
 * already set.
 */
#include "platform/controls/style.h"

#include <QApplication>
#include <QTemporaryFile>
#include <gtest/gtest.h>

// The smallest screen that the windows are made for.
static void use_small_screen(QTemporaryFile &description)
{
    description.open();
    description.write(R"({"screens": [{"width": 1024, "height": 768}]})");
    description.close();
    qputenv("QT_QPA_PLATFORM", "offscreen:configfile=" + description.fileName().toUtf8());
}

int main(int argc, char **argv)
{
    ::testing::InitGoogleTest(&argc, argv);
    // Lives as long as main, because the file is deleted with this object and QApplication reads
    // it only when constructed.
    QTemporaryFile screen;
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        use_small_screen(screen);
    QApplication application(argc, argv);
    QApplication::setApplicationName("Vellomark");
    // Otherwise closing the last window in one test would ask the application to quit.
    QApplication::setQuitOnLastWindowClosed(false);
    QApplication::setStyle(new Style);
    return RUN_ALL_TESTS();
}
