/*
 * Checks what a text box does when its content is refused, and what becomes of the next key typed.
 * The first test runs the validators on bad values and looks at the message, the focus and the
 * selected characters. The second sends real clicks and keys to boxes of each kind and compares
 * the value that results. Both put their boxes into a shown window, since focus and selection are
 * part of what they check.
 */
#include "core/box_checks.h"
#include "support/hands.h"
#include "support/messages.h"
#include "support/print.h"

#include <QVBoxLayout>

TEST(BoxChecks, ARefusalShowsTheCharacterAndSaysWhy)
{
    ScriptedMessages messages;
    QWidget window;
    QVBoxLayout layout(&window);
    // Declared after the window, the boxes are destroyed before it, so the window never tries to
    // delete a child that lives on the stack.
    TextBox box("Text1"), other("Text2");
    layout.addWidget(&other);
    layout.addWidget(&box);
    window.show();
    // Focus is moved away first, so finding it on the box afterwards shows that the check brought
    // it back. The answer is the selected text followed by the messages.
    const auto refuse = [&](const char *text, auto check) {
        box.set_value(text);
        other.setFocus();
        EXPECT_FALSE(check(box));
        EXPECT_EQ(window.focusWidget(), &box);
        return QStringList{box.selectedText()} + messages.take();
    };

    EXPECT_EQ(refuse("club one", [](TextField &b) { return validate_chars(CharClass::CustId, b); }),
              (QStringList{" ", "illegal character \" \""}));
    EXPECT_EQ(refuse("1x", validate_integer), (QStringList{"x", "invalid character for integer \"x\""}));
    EXPECT_EQ(refuse("-5", validate_double), (QStringList{"-", "invalid character for double \"-\""}));
    EXPECT_EQ(refuse("3-", validate_signed_double),
              (QStringList{"-", "invalid double value,negative sign must be first character"}));
    // Only the message matters here, so what is selected is passed over.
    EXPECT_EQ(refuse("  ", require_value).last(), "value required");
    box.setEchoMode(QLineEdit::Password); // among dots nobody finds the character
    EXPECT_EQ(refuse("1x", validate_integer).first(), "1x");
    box.setEchoMode(QLineEdit::Normal);

    box.set_value("-5");
    EXPECT_TRUE(validate_signed_double(box));
    EXPECT_TRUE(require_value(box));
    EXPECT_TRUE(messages.take().isEmpty());
}

TEST(BoxChecks, WhatIsTypedAfterARefusalOrAClickIsWhatTheBoxHolds)
{
    ScriptedMessages messages;
    // Taken and TakenAndShown must stay last, because begin >= Taken below means these two.
    enum Begin { Refused, Clicked, ClickedTwice, Marked, ReturnedTo, TypedIn, Taken, TakenAndShown };
    struct Case {
        Holds holds;
        Begin begin;
        const char *typed;
    };
    // "12,50" stands there, and "7" is typed. Clicks go to the end.
    const Case cases[] = {
        {Holds::Text, Refused, "12750"},
        {Holds::Name, Refused, "7"},
        {Holds::Value, Refused, "7"},
        {Holds::Text, Clicked, "12,507"},
        {Holds::Name, Clicked, "12,507"},
        {Holds::Value, Clicked, "7"},
        {Holds::Value, ClickedTwice, "12,507"},
        {Holds::Score, Marked, "12,507"},
        {Holds::Value, Marked, "7"},
        {Holds::Value, ReturnedTo, "7"},
        {Holds::Value, TypedIn, "37"},
        {Holds::Text, Taken, "12,507"},
        {Holds::Value, Taken, "7"},
        {Holds::Value, TakenAndShown, "7"},
    };
    // Each case gets a fresh window, so no click or mark is left over from the one before. After a
    // refusal a Text box has only the comma selected, and 7 turns 12,50 into 12750; Name and Value
    // boxes lose the whole text.
    for (const auto &[holds, begin, typed] : cases) {
        QWidget window;
        QVBoxLayout layout(&window);
        TextBox other("Text1"), box("Text2", 20, &window, holds);
        layout.addWidget(&other);
        layout.addWidget(&box);
        window.show();
        QApplication::setActiveWindow(&window); // only then does a box learn that it is left
        other.setFocus();
        box.set_value("12,50");
        // A third of the width to the right of the centre lies behind the short text, so the
        // cursor lands at its end.
        const auto click_behind = [&] {
            QTest::mouseClick(&box, Qt::LeftButton, {}, box.rect().center() + QPoint(box.width() / 3, 0));
        };
        if (begin == Refused) {
            EXPECT_FALSE(validate_double(box));
        }
        if (begin == Marked)
            box.type_anew();
        if (begin == TypedIn)
            type(&box, "3");
        // Shift+Tab leaves the box after the first click, so the click below counts as a first one
        // again and marks the value anew.
        if (begin == ReturnedTo) {
            click_behind();
            QTest::keyClick(&box, Qt::Key_Tab, Qt::ShiftModifier);
        }
        if (begin != Refused)
            click_behind();
        // The second click in a Value box lifts the mark of the first, so 7 is added at the end.
        // For Taken this means that only Return can have marked the value again.
        if (begin == ClickedTwice || begin >= Taken)
            click_behind();
        if (begin >= Taken)
            QTest::keyClick(&box, Qt::Key_Return);
        // Showing the value in another form after Return must not lose the mark: 7 still replaces
        // all of 12.5.
        if (begin == TakenAndShown)
            box.set_value("12.5");
        QTest::keyClicks(&box, "7");
        EXPECT_EQ(box.value(), typed) << static_cast<int>(holds) << " " << begin;
    }
}
