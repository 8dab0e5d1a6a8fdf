/*
 * Types digits into the date and time boxes and checks which entry, date or time comes of them.
 * Keys go to a closed box or to the view of its opened list, and both ways must give the same
 * choice. The stopped clock is moved on by hand between numbers, so the result doesn't hang on how
 * fast the test runs.
 */
#include "schedule/days/date_boxes.h"
#include "schedule/days/time_boxes.h"
#include "support/clock.h"
#include "support/hands.h"

#include <QAbstractItemView>
#include <QVBoxLayout>

TEST(ListsOfTimesAndDates, TypedDigitsChooseTheEntryWithThatNumber)
{
    StoppedClock clock;
    QWidget window;
    auto *date = new DateBoxes({"day", "month", "year"}, &window);
    auto *time = new TimeBoxes({"nbat", "hour", "minute"}, TimeBoxes::Without::Offered, &window);
    auto *layout = new QVBoxLayout(&window);
    layout->addWidget(date);
    layout->addWidget(time);
    window.show();
    date->show_day("fri05oct07");

    // Each row holds a box's name, the digits typed and the text expected: 5 finds "05" but 50
    // finds "50", and 2031 finds the year shown as "31".
    const std::tuple<const char *, const char *, const char *> numbers[] = {
        {"hour", "9", "09"},    {"hour", "14", "14"},   {"hour", "0", "00"},   {"minute", "5", "05"},
        {"minute", "50", "50"}, {"minute", "30", "30"}, {"month", "6", "jun"}, {"month", "12", "dec"},
        {"day", "11", "11"},    {"day", "3", "3"},      {"year", "7", "07"},   {"year", "26", "26"},
        {"year", "2031", "31"}, {"day", "31", "31"},
    };
    for (const bool is_open : {false, true})
        for (const auto &[name, digits, chosen] : numbers) {
            // Without the pause, digits could join those typed before, as 14 and then 0 in the
            // hour box.
            clock.advance(2000);
            auto *box = find<QComboBox>(&window, name);
            box->setFocus();
            if (is_open)
                box->showPopup();
            QWidget *typed_in = is_open ? static_cast<QWidget *>(box->view()) : box;
            QTest::keyClicks(typed_in, digits);
            if (is_open)
                QTest::keyClick(typed_in, Qt::Key_Return);
            EXPECT_EQ(box->currentText(), chosen) << name << " " << digits << (is_open ? " in the list" : "");
            box->setCurrentIndex(0);
        }

    auto *hour = find<QComboBox>(&window, "hour");
    for (const bool is_open : {false, true}) {
        clock.advance(2000);
        hour->setFocus();
        if (is_open)
            hour->showPopup();
        QTest::keyClicks(is_open ? static_cast<QWidget *>(hour->view()) : hour, is_open ? "15:" : "14:");
        // The minutes go to whichever widget has the focus, so the colon must have moved it on
        // from the hour.
        QTest::keyClicks(window.focusWidget(), "30");
        EXPECT_EQ(time->time().matchtime, is_open ? "15:30" : "14:30");
    }
}

TEST(ListsOfTimesAndDates, ADayTypedBeforeItsMonthIsKept)
{
    StoppedClock clock;
    QWidget window;
    DateBoxes date({"day", "month", "year"}, &window);
    window.show();
    const auto typed = [&](std::initializer_list<std::pair<const char *, const char *>> numbers) {
        date.show_day("sat12jun27");
        for (const auto &[name, digits] : numbers) {
            clock.advance(2000);
            QTest::keyClicks(find<QComboBox>(&window, name), digits);
        }
        return date.date();
    };
    // June has 30 days, so the 31 fits only once July is typed.
    EXPECT_EQ(typed({{"day", "31"}, {"month", "7"}}), QDate(2027, 7, 31));
    EXPECT_EQ(typed({{"day", "29"}, {"month", "2"}, {"year", "2028"}}), QDate(2028, 2, 29));
    EXPECT_EQ(typed({{"day", "31"}, {"day", "5"}, {"month", "7"}}), QDate(2027, 7, 5));
    // The 05 names the day chosen before the 31 and must still replace it.
    EXPECT_EQ(typed({{"day", "5"}, {"day", "31"}, {"day", "05"}, {"month", "7"}}), QDate(2027, 7, 5));
    // No such day or month exists, so the date stays at 12 June.
    EXPECT_EQ(typed({{"day", "45"}, {"month", "13"}}), QDate(2027, 6, 12));
}
