#include "core/box_checks.h"
#include "support/messages.h"
#include "support/print.h"

#include <QVBoxLayout>
#include <gtest/gtest.h>

TEST(BoxChecks, ARefusalShowsTheCharacterAndSaysWhy)
{
    ScriptedMessages messages;
    QWidget window;
    QVBoxLayout layout(&window);
    TextBox box("Text1"), other("Text2");
    layout.addWidget(&other);
    layout.addWidget(&box);
    window.show();
    const auto refuse = [&](const char *text, auto check) {
        box.set_value(text);
        other.setFocus();
        EXPECT_FALSE(check(box));
        EXPECT_EQ(window.focusWidget(), &box);
        return QStringList{box.selectedText()} + messages.take();
    };

    EXPECT_EQ(refuse("club one", [](TextField &b) { return validate_chars(CharClass::CustId, b); }),
              (QStringList{" ", "illegal character"}));
    EXPECT_EQ(refuse("1x", validate_integer), (QStringList{"x", "invalid character for integer"}));
    EXPECT_EQ(refuse("-5", validate_double), (QStringList{"-", "invalid character for double"}));
    EXPECT_EQ(refuse("3-", validate_signed_double),
              (QStringList{"-", "invalid double value,negative sign must be first character"}));
    EXPECT_EQ(refuse("  ", require_value).last(), "value required");

    box.set_value("-5");
    EXPECT_TRUE(validate_signed_double(box));
    EXPECT_TRUE(require_value(box));
    EXPECT_TRUE(messages.take().isEmpty());
}
