/*
 * Tests the control panel against a running shell whose draw page can refuse to be left. open()
 * runs the steps of a test inside the panel, stored() reads what reached the settings table, and
 * "changed" gathers the keys that were announced. Options and colours are expected in the table at
 * once, the sport's words only after "save", which also restarts the shell.
 */
#include "shell/controlpanel.h"

#include "platform/controls/text_boxes.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QCheckBox>
#include <QColorDialog>
#include <QComboBox>
#include <QSpinBox>

namespace {

// A page that lets the shell go on only while "willing" is true. The flag is static because the
// shell makes the page itself, and so the tests have no pointer to it.
struct DrawPage : FeatureWindow {
    using FeatureWindow::FeatureWindow;
    void prepare() override {}
    bool may_leave(Leaving) override { return willing; }
    inline static bool willing = true;
};

struct Panel : testing::Test {
    // Declared first, since members are built in this order and the next one already takes
    // program().config.
    TestShell tournament{[](Shell &shell) {
        shell.add_feature(Feature::Draw, [](QWidget *parent) { return new DrawPage(parent); });
    }};
    Config &config = program().config;
    QStringList changed; // the keys announced

    Panel()
    {
        // The flag outlives a test, so one that left it false would spoil the next.
        DrawPage::willing = true;
        QObject::connect(&program().changes, &Changes::setting_changed, &program().changes,
                         [this](const QString &key) { changed += key; });
    }

    void open(const std::function<void(QWidget *panel)> &steps)
    {
        when_window_opens(steps);
        shell().run_command(CommandId::Panel);
    }
    static void show_tab(QWidget *panel, int tab)
    {
        QTabBar *tabs = panel->findChild<QTabBar *>();
        QTest::mouseClick(tabs, Qt::LeftButton, {}, tabs->tabRect(tab).center());
    }
    // Asks the database and not Config, so a value that was changed in memory alone doesn't pass.
    QString stored(const QString &key)
    {
        return program().init_db.text("select value from disk_vars where nm=?", {key});
    }
};

TEST_F(Panel, AnOptionIsStoredAtOnceAndOnlyByTheDirector)
{
    open([&](QWidget *panel) {
        // Filling the controls with the stored values must not count as a change.
        EXPECT_TRUE(changed.isEmpty());

        auto *notice = find<QComboBox>(panel, "Combo2");
        EXPECT_EQ(notice->currentText(), "prompt to view");
        QTest::keyClick(notice, Qt::Key_Up);
        EXPECT_EQ(stored("on_file_save"), "1");

        auto *margin = find<QSpinBox>(panel, "Text20");
        margin->setValue(1);
        click(margin->findChild<QLineEdit *>());
        QTest::keyClicks(margin, "12"); // in place of the 1
        EXPECT_EQ(stored("app.text_left"), "12");

        auto *footprint = find<QCheckBox>(panel, "Check1");
        QTest::keyClick(footprint, Qt::Key_Space);
        EXPECT_EQ(stored("app.usefootprint"), "0");
        EXPECT_EQ(changed.last(), "app.usefootprint");
        // Leaves the list empty for the second opening, which must announce nothing either.
        changed.clear();
    });
    open([&](QWidget *panel) {
        EXPECT_EQ(find<QComboBox>(panel, "Combo2")->currentText(), "ok");
        EXPECT_EQ(find<QSpinBox>(panel, "Text20")->value(), 12);
        EXPECT_FALSE(find<QCheckBox>(panel, "Check1")->isChecked());
        EXPECT_TRUE(changed.isEmpty());
    });
}

TEST_F(Panel, AColourIsChosenAndPutBack)
{
    open([&](QWidget *panel) {
        // Prepared before the click, because the click is what opens the colour dialog.
        when_window_opens([](QWidget *dialog) {
            auto *colours = qobject_cast<QColorDialog *>(dialog);
            colours->setCurrentColor(QColor(255, 0, 1));
            colours->accept();
        });
        click(panel, "Label44");
        // Red is in the lowest byte: 255 + 0 * 256 + 1 * 65536 = 65791. With red and blue swapped
        // it would be 16711681.
        EXPECT_EQ(stored("ko_score_highlite_color"), "65791");
        click(panel, "Label44_reset");
        // The default colour, red 255, green 255, blue 192: 255 + 255 * 256 + 192 * 65536.
        EXPECT_EQ(stored("ko_score_highlite_color"), "12648447");
        EXPECT_EQ(changed, QStringList({"ko_score_highlite_color", "ko_score_highlite_color"}));
    });
}

TEST_F(Panel, TheSportsWordsAreStoredTogetherAndShowAfterTheRestart)
{
    const auto save_soccer = [](QWidget *panel) {
        show_tab(panel, ControlPanel::GenericTerms);
        auto *sport = find<QComboBox>(panel, "Combo1");
        // No sport is shown as chosen, even on the second opening, after a choice that wasn't
        // saved.
        EXPECT_EQ(sport->currentIndex(), -1);
        sport->setFocus();
        QTest::keyClicks(sport, "so");
        EXPECT_EQ(program().config.words().court, "court") << "choosing alone stores nothing";
        click(panel, "save");
    };

    // The draw page refuses to be left, so "save" must neither store the words nor close the
    // panel.
    DrawPage::willing = false;
    open([&](QWidget *panel) {
        save_soccer(panel);
        EXPECT_TRUE(panel->isVisible());
        EXPECT_EQ(stored("app.generic_court"), "court");

        // From here on the page is willing, so what stops "save" is the word typed into "Text17".
        DrawPage::willing = true;
        type(find<TextBox>(panel, "Text17"), "a/b");
        click(panel, "save");
        type(find<TextBox>(panel, "Text17"), " ");
        click(panel, "save");
        EXPECT_EQ(tournament.messages.take(), QStringList({"illegal character \"/\"", "value required"}));
        EXPECT_EQ(stored("app.generic_court"), "court");
    });

    const QPointer<FeatureWindow> before = shell().window(Feature::Overview);
    open([&](QWidget *panel) {
        save_soccer(panel);
        EXPECT_FALSE(panel->isVisible());
    });
    // The restart comes later, from the event loop. The old overview has to be gone as well, or
    // the wait could end with the window from before.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !before && shell().window(Feature::Overview); }));
    EXPECT_EQ(program().current_db_path, tournament.path);
    EXPECT_EQ(config.words(), (Words{"pitch", "pitches", "match", "matches", "p", "m"}));
    auto *menu = find<QComboBox>(shell().window(Feature::Overview), "tournament_menu");
    // findText() gives -1 when there is no such line.
    EXPECT_GE(menu->findText("set dates/pitches"), 0);
}

TEST_F(Panel, TabsThatHaveNoPageYetAreDisabled)
{
    open([](QWidget *panel) {
        auto *tabs = panel->findChild<QTabWidget *>();
        QStringList enabled;
        for (int tab = 0; tab < tabs->count(); ++tab)
            if (tabs->isTabEnabled(tab))
                enabled += tabs->tabText(tab);
        EXPECT_EQ(enabled, QStringList({"options", "generic terms"}));
    });
}

} // namespace
