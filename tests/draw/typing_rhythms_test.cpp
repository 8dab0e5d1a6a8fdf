// Results typed in the rhythms that directors have, by mouse and by keys, in the draw and in the dialog: each
// match must end up with its own winner and score.
#include "draw/register.h"
#include "draw/results/addresult.h"
#include "draw/roundrobin/round_robin_view.h"
#include "draw/sheet/draw.h"
#include "draw/sheet/knockout_view.h"
#include "support/clock.h"
#include "support/drawn_events.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QApplication>

namespace {

// None stands for the knockout here, and the other three are round robins.
const Scoring modes[] = {Scoring::None, Scoring::PointsAlone, Scoring::WinIsPoint, Scoring::PointsAndScores};
// All matches of the first round in a knockout of 8; a round robin of 4 has 6 matches, of which
// the first four are typed.
constexpr int matches = 4;

// A rhythm is a text with a sign for each step. "a" and "b" type the two halves of the match's score, "#" its
// id. "W", "X" and "U" click its winner, the other player, and whoever takes the winner back; "N" and "O" do
// so in the next match by mistake; "S" clicks into the score. "E" and "T" are Enter and Tab, "<" goes back to
// the winner by keys, "_" is a blank. Behind a "|" the matches come from the first one on again, after a
// pause.
struct TypingRhythms : testing::Test, WithDraws<TestShell> {
    Draw &window = draw_window();
    Scoring scoring = Scoring::None;
    qint64 eid = 0;
    StoppedClock clock;

    TypingRhythms() : WithDraws(register_draw)
    {
        shell().ishow(Feature::Draw);
        // Keys go to the active window, so without this there would be none to type on.
        QApplication::setActiveWindow(window.window());
    }

    void make_draw(Scoring mode)
    {
        scoring = mode;
        RoundRobin group(players(4), mode);
        eid = mode == Scoring::None ? knockout(2 * matches, "draw")
                                    : save("draw", group, static_cast<int>(mode));
    }
    QString value(int match, const char *column)
    {
        return db.text(QString("select %1 from schedule where eid=? and match=?").arg(column), {eid, match});
    }
    QByteArray half(int match, char which) const
    {
        // The number of the match is part of its score, so that a score in the wrong match shows.
        // Match 3 gets "6-3" and then " 3-6", or with points alone a 3, a Tab to the second box
        // and a 5.
        const QByteArray number = QByteArray::number(match);
        if (scoring == Scoring::PointsAlone)
            return which == 'a' ? number + '\t' : "5";
        return which == 'a' ? "6-" + number : " 3-6";
    }

    void play(const QString &steps, const std::vector<int> &order,
              const std::function<void(char, int)> &click_at)
    {
        // A phase runs through all matches before the next one begins: "abE|W" types four scores
        // first and then clicks four winners.
        for (const QString &phase : steps.split('|')) {
            for (const int match : order)
                for (const QChar step : phase)
                    take(step.toLatin1(), match, click_at);
            clock.advance(1'000'000);
        }
    }
    void take(char step, int match, const std::function<void(char, int)> &click_at)
    {
        // This is the draw window in one fixture and the dialog in the other, which lets both
        // share the same steps.
        QWidget *active = QApplication::activeWindow();
        switch (step) {
        case 'a':
        case 'b':
            return type_on(active, half(match, step));
        case '#':
            return type_on(active, value(match, "sid").toLatin1());
        case 'E':
            return type_on(active, "\r");
        case 'T':
            return type_on(active, "\t");
        case '_':
            return type_on(active, " ");
        default:
            return click_at(step, match);
        }
    }
    // Before the draw is saved as well as after it.
    void expect_results(const char *columns)
    {
        for (int match = 1; match <= matches; ++match) {
            const QString score = scoring == Scoring::PointsAlone ? "%1/5" : "6-%1 3-6";
            // The winner is the upper player in every rhythm, so a result that fell to the other
            // player fails as well.
            EXPECT_EQ(value(match, columns), value(match, "mtttt") + ' ' + score.arg(match));
        }
    }
};

struct InDraw : TypingRhythms {
    QRect name_at(int match, bool is_winner)
    {
        // The truth value counts as 1: in match 3 the winner stands in place 5 and the other
        // player in place 6.
        if (auto *sheet = qobject_cast<KnockoutView *>(window.view()))
            return sheet->name_place(2 * match - is_winner);
        using Column = RoundRobinLayout::Column;
        // The layout is worked out again here to find the cells, so its number of players and its
        // titles have to agree with those of the view.
        const RoundRobinLayout layout(4, title_heights({"", "draw"}, 4));
        return in_pixels(layout.match(match, is_winner ? Column::Top : Column::Bottom));
    }
    void click_at(char what, int match)
    {
        // A slip in the next match; after match 4 this is match 1 again.
        if (what == 'N' || what == 'O')
            return click_at(what == 'N' ? 'W' : 'U', match % matches + 1);
        auto *sheet = qobject_cast<KnockoutView *>(window.view());
        const auto press = [this](const QRect &place, Qt::MouseButton button = Qt::LeftButton) {
            QTest::mouseClick(window.view(), button, {}, place.center());
        };
        // In the sheet a winner is taken back with the right button on his place in the next
        // round. In a round robin this falls through to the branch below, where a second click on
        // his name does it.
        if (what == 'U' && sheet) {
            const QRect score = sheet->score_place(1, match); // the winner stands above it
            press(score.translated(0, -score.height()), Qt::RightButton);
        } else if (what != 'S') {
            press(name_at(match, what != 'X'));
        } else if (sheet) {
            press(sheet->score_place(1, match));
        } else {
            const QString box = scoring == Scoring::PointsAlone ? "rr_points1_%1" : "rr_score_%1";
            click(&window, box.arg(match).toLatin1());
        }
    }
    void show_new_draw(Scoring mode)
    {
        make_draw(mode);
        // The draw was made behind the window's back, so the change is announced before the draw
        // is loaded.
        emit program().changes.events_changed();
        shell().run_command(CommandId::DrawLoad, eid);
    }
};

TEST_F(InDraw, StoreEachResultInItsMatch)
{
    // The hard cases are those in which something comes between the halves of a result. In
    // "SaNOb|WE" the next match gets a winner by mistake in the middle of a score and loses him
    // again; the second half must still reach the match in which the first was typed.
    const struct {
        const char *steps;
        bool jumps = false; // also where the matches end in another order than they stand in
    } rhythms[] = {
        {"abWE"},           {"aWbE"},          {"abEW"},
        {"abWT"},           {"abE|W"},         {"abT|W"},
        {"WabE", true},     {"WabT", true},    {"Wab", true},
        {"SabW", true},     {"SaWb", true},    {"SabWE", true},
        {"Sab|W", true},    {"SabE|W", true},  {"XWab", true},
        {"SabXWE", true},   {"WUWabE", true},  {"SaNOb|WE", true},
        {"W|SabE", false},  {"WE|Sab", true},  {"XabE|WabE", true},
        {"SaE|WabE", true}, {"SE|WabE", true}, {"WaE|WabE|W", true},
    };
    for (const Scoring mode : modes)
        for (const bool saves_at_once : {false, true})
            for (const auto &[steps, jumps] : rhythms) {
                SCOPED_TRACE(testing::Message() << steps << ", mode " << static_cast<int>(mode)
                                                << (saves_at_once ? ", saved at once" : ""));
                program().config.set("draw.isaveasugo", QString::number(saves_at_once));
                show_new_draw(mode);
                // These rhythms have no click that leads into a match's score at the start, or go
                // down the list in order; the cursor is put into match 1 once, and where no click
                // follows, Enter or Tab must lead on to the next match.
                if (!jumps)
                    click_at('S', 1);
                // Where scores and points are typed, Tab passes the points.
                const QString keys =
                    QString(steps).replace("T", mode == Scoring::PointsAndScores ? "TTT" : "T");
                // In 3, 1, 4, 2 no match is followed by its neighbour, and 4, 1, 2, 3 begins at
                // the end, so moving on to the next match does not hide a result that went astray.
                const std::vector order = !jumps          ? std::vector{1, 2, 3, 4}
                                          : saves_at_once ? std::vector{3, 1, 4, 2}
                                                          : std::vector{4, 1, 2, 3};
                play(keys, order, [this](char what, int match) { click_at(what, match); });
                // Checked twice: the edit must be right before the save, and the save must carry
                // it over unchanged.
                expect_results("imwttt||' '||imatchscore");
                click(&window, "Command1");
                expect_results("mwttt||' '||matchscore");
                EXPECT_EQ(messages.take(), QStringList());
            }
}

struct InDialog : TypingRhythms {
    static void click_at(QWidget *dialog, char what, Scoring scoring)
    {
        // The focus is asked for again after each key, since the key has moved it. The loop ends
        // when the name of the winner is reached, so that label must be in the tab order.
        if (what == '<')
            while (dialog->focusWidget()->objectName() != "lblmt")
                QTest::keyClick(dialog->focusWidget(), Qt::Key_Backtab);
        else if (what != 'S')
            click(dialog, what == 'X' ? "lblmb" : "lblmt");
        else
            click(dialog, scoring == Scoring::None          ? "txtscore"
                          : scoring == Scoring::PointsAlone ? "rr_points1"
                                                            : "rr_score");
    }
};

TEST_F(InDialog, StoreEachSlipInItsMatch)
{
    program().config.set("addres.onsave", "beep confirm");
    const QString taken_back = " will no longer be the winner of match ",
                  passed = "mark the winner on his name";
    // The text in said must occur in the first message, and left empty it means that no message
    // may come. With stores false the whole round of slips must leave the table without winners
    // and points.
    const struct {
        const char *steps;
        QString said = {};
        bool stores = true;
    } rhythms[] = {
        {"#T_abE"},
        {"#T_TabE"},
        {"#T_TTabE"},
        {"#TTTabE|#T_E"},
        {"#TTTa<_bE"},
        {"#EWabE"},
        {"#TWabE"},
        {"#ESabWE"},
        {"#ESaWbE"},
        {"#EXWabE"},
        {"#EWUWabE"},
        {"#ESabE|#EWE"},
        {"#T_E|#TTTabE"},
        {"#T_abE#T_abE", taken_back},
        {"#T_abE#T_abE#T_abE", taken_back},
        {"#T_aE#T_abE#T_abE", taken_back}, // another score, which is stored the second time
        {"#TTT_abE", passed, false},
        {"#TTTT_abE", passed, false},
    };
    for (const Scoring mode : modes)
        for (const auto &[steps, said, stores] : rhythms) {
            SCOPED_TRACE(testing::Message() << steps << ", mode " << static_cast<int>(mode));
            make_draw(mode);
            // The steps are handed over before the dialog is opened. A slip names its match by id,
            // so the matches can come in any order, and a click needs no match number because the
            // dialog shows one match at a time.
            when_window_opens([&](QWidget *dialog) {
                QApplication::setActiveWindow(dialog);
                play(steps, {1, 3, 4, 2}, [&](char what, int) { click_at(dialog, what, scoring); });
            });
            add_result(0);
            if (stores)
                expect_results("mwttt||' '||matchscore");
            else
                EXPECT_EQ(
                    db.number(
                        "select count(*) from schedule where eid=? and (mwttt<>'' or points1+points2>0)",
                        {eid}),
                    0);
            // Several slips can bring the same message, so the first one is enough; without
            // messages value(0) gives an empty text.
            const QString first_message = messages.take().value(0);
            EXPECT_EQ(first_message.isEmpty(), said.isEmpty()) << first_message.toStdString();
            // This holds by itself when said is empty; the line before covers that case.
            EXPECT_TRUE(first_message.contains(said)) << first_message.toStdString();
        }
}

} // namespace
