/*
 * Clicks a check box that is tied to a setting and compares the box, the stored value and the
 * announcement of the change. The second test closes the database before the click, so that
 * storing fails.
 */
#include "core/setting_box.h"
#include "platform/controls/handler.h"
#include "platform/controls/ignore_events.h"
#include "support/hands.h"
#include "support/messages.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(SettingBox, ShowsAndStoresItsSetting)
{
    TestProgram test;
    Config &config = test.program.config;
    QWidget window;
    config.set("app.screenscrape", "1");
    QCheckBox *box = make_setting_box("Check1", "right click copies", "app.screenscrape", &window);
    window.show();
    EXPECT_TRUE(box->isChecked());
    QStringList announced;
    // The handler reads the setting anew, so app.screenscrape0 proves that the new value was
    // stored before the change was announced.
    on(&test.program.changes, &Changes::setting_changed, &window,
       [&](const QString &key) { announced += key + config.text(key); });

    QTest::mouseClick(box, Qt::LeftButton, {}, QPoint(8, box->height() / 2));
    EXPECT_EQ(config.text("app.screenscrape"), "0");
    EXPECT_EQ(announced, QStringList{"app.screenscrape0"});

    // While this object lives, code can fill the box without storing anything: the box is checked,
    // yet the setting stays at 0.
    const IgnoreEvents filling;
    box->setChecked(true);
    EXPECT_EQ(config.text("app.screenscrape"), "0");
}

TEST(SettingBox, NeverShowsWhatCouldNotBeStored)
{
    ScriptedMessages messages;
    TestProgram test;
    QWidget window;
    QCheckBox *box = make_setting_box("Check1", "a setting", "app.screenscrape", &window);
    window.show();
    // Remembered before the database is closed, as the box has to return to this state after the
    // failed click, with a single message.
    const bool stored = box->isChecked();
    test.program.init_db.close();
    QTest::mouseClick(box, Qt::LeftButton, {}, QPoint(8, box->height() / 2));
    EXPECT_EQ(box->isChecked(), stored);
    EXPECT_EQ(messages.take().size(), 1);
}
