/*
 * Tests the one-line and the many-line text box. The typed tests run the same steps on both; the
 * rest cover what only one of them does. The rule throughout is that input from the user, whether
 * typed, pasted, dropped or composed, is filtered and cut to the maximum length, while a value set
 * by the program is kept as it is. Many steps depend on where the step before left the cursor or
 * the selection.
 */
#include "platform/controls/text_boxes.h"

#include "support/hands.h"

#include <QClipboard>
#include <QContextMenuEvent>
#include <QMenu>
#include <QMimeData>

namespace {

template <class Box>
class TextFields : public ::testing::Test {
};
using Boxes = ::testing::Types<TextBox, TextArea>;
TYPED_TEST_SUITE(TextFields, Boxes);

// Pastes at the cursor or over the selection, by way of the real clipboard, whose former text is
// lost.
void paste(QWidget &box, const QString &text)
{
    QApplication::clipboard()->setText(text);
    QTest::keyClick(&box, Qt::Key_V, Qt::ControlModifier);
}

} // namespace

TYPED_TEST(TextFields, TypingPastingAndDroppingObeyTheMaximumLength)
{
    TypeParam box("box", 5);
    box.show();
    type(&box, "abcdefg");
    EXPECT_EQ(box.value(), "abcde");
    QTest::keyClick(&box, Qt::Key_Home);
    QTest::keyClick(&box, Qt::Key_Delete);
    // Four characters are left and the cursor is in front, so of the three pasted ones only the
    // "1" fits.
    paste(box, "123");
    EXPECT_EQ(box.value(), "1bcde");
    box.undo();
    EXPECT_EQ(box.value(), "bcde");
    box.selectAll();
    // The selected text makes room first: all five places are free, and five of the seven
    // characters go in.
    paste(box, "1234567");
    EXPECT_EQ(box.value(), "12345");

    QMimeData dragged;
    dragged.setText("x");
    QDropEvent drop({50, 5}, Qt::CopyAction, &dragged, Qt::LeftButton, {});
    // An area takes drops in a child widget, its viewport, while the one-line box may have no
    // child there; so the event goes to whatever lies at the place.
    QWidget *inside = box.childAt(50, 5);
    QCoreApplication::sendEvent(inside ? inside : &box, &drop);
    EXPECT_EQ(box.value(), "12345");
    QInputMethodEvent composed;
    composed.setCommitString("é");
    QCoreApplication::sendEvent(&box, &composed);
    EXPECT_EQ(box.value(), "12345");
}

TYPED_TEST(TextFields, AStoredValueIsNeverCutAndCanBeShortened)
{
    TypeParam box("box", 5);
    box.show();
    box.set_value("a stored value");
    box.set_value("another value");
    EXPECT_EQ(box.value(), "another value");
    box.setFocus();
    QTest::keyClick(&box, Qt::Key_End);
    // The value has 13 characters where 5 are allowed. Nothing can be added, but nothing is cut
    // off for it either.
    QTest::keyClicks(&box, "s");
    paste(box, "more");
    EXPECT_EQ(box.value(), "another value");
    // Shortening works although the 12 characters left are still too many.
    QTest::keyClick(&box, Qt::Key_Backspace);
    EXPECT_EQ(box.value(), "another valu");
    box.undo();
    EXPECT_EQ(box.value(), "another value");
    box.selectAll();
    paste(box, "1234567");
    EXPECT_EQ(box.value(), "12345");
}

TYPED_TEST(TextFields, SomeCharactersAreDroppedWhereverTheyComeFrom)
{
    TypeParam box("box", 8);
    box.show();
    box.drop(QStringLiteral(u"¿~"));
    box.set_value("6~4 7");
    box.setFocus();
    QTest::keyClick(&box, Qt::Key_Home);
    QTest::keyClick(&box, Qt::Key_Right);
    // The cursor stands behind the 6, so 1 and 2 go in there and both tildes are lost.
    QTest::keyClicks(&box, "~1~2");
    EXPECT_EQ(box.value(), "612~4 7"); // a stored one stays
    // Only one place of the eight is free. The 3 gets it, so unwanted characters are dropped
    // before the length is counted.
    paste(box, QStringLiteral(u"~¿~3¿"));
    QTest::keyClick(&box, Qt::Key_Backspace); // the cursor stands behind the 3
    EXPECT_EQ(box.value(), "612~4 7");
    box.selectAll();
    // Nothing is left of this text once it is filtered, and then the selected text must not be
    // deleted.
    paste(box, "~");
    QTest::keyClicks(&box, "~");
    EXPECT_EQ(box.value(), "612~4 7");

    TypeParam points("points", 4);
    points.show();
    points.take_only("0123456789.");
    type(&points, "a1-.b5x");
    // Of the seven characters typed, the four refused ones take no room, so the 5 still fits
    // within four.
    EXPECT_EQ(points.value(), "1.5");
}

TYPED_TEST(TextFields, AReadOnlyBoxLooksSoAndCanBeCopied)
{
    TypeParam box("box", 5);
    box.show();
    box.resize(200, 60);
    // Looks at a pixel far to the right of the short text, so that no letter is taken for the
    // background.
    const auto background = [&box] { return box.grab().toImage().pixelColor(150, 30); };
    const QColor writable = background();
    box.set_value("text");
    box.setReadOnly(true);
    EXPECT_NE(background(), writable);
    type(&box, "x");
    QTest::keyClick(&box, Qt::Key_A, Qt::ControlModifier);
    QTest::keyClick(&box, Qt::Key_C, Qt::ControlModifier);
    EXPECT_EQ(box.value(), "text");
    EXPECT_EQ(QApplication::clipboard()->text(), "text");
    box.setReadOnly(false);
    EXPECT_EQ(background(), writable);
}

TEST(TextBox, UndoTakesBackAPastedTextByItself)
{
    TextBox box("box");
    box.show();
    type(&box, "ab");
    paste(box, "c");
    QTest::keyClicks(&box, "d");
    // The box holds "abcd". The first undo takes back the typed d, the second the pasted c alone
    // and not the typed letters before it.
    for (const QString left : {"abc", "ab"}) {
        box.undo();
        EXPECT_EQ(box.value(), left);
    }
}

TEST(TextBox, APastedTextBecomesOneLine)
{
    TextBox box("box", 12);
    box.show();
    box.setFocus();
    // Breaks and tabs at either end are cut off; inside, each becomes a blank, with CR LF counting
    // as one break and two line feeds giving two blanks. Ordinary blanks at the ends stay. Other
    // control characters become blanks too, which is why two remain behind "Lee" in the sixth row.
    // Where nothing remains, as in the last row, the selected text stays.
    const std::pair<const char *, const char *> texts[] = {
        {"Ann Lee\r\n", "Ann Lee"},
        {"\n\tAnn\tLee\t\r\n", "Ann Lee"},
        {"Ann\r\nLee\rRay\n", "Ann Lee Ray"},
        {"Ann\n\nLee", "Ann  Lee"},
        {" Ann ", " Ann "},
        {"Ann\x02Lee\x7f\xc2\x9f\t\n", "Ann Lee  "},
        {"\t\n", "before"},
    };
    for (const auto &[pasted, shown] : texts) {
        box.set_value("before");
        box.selectAll();
        paste(box, pasted);
        EXPECT_EQ(box.value(), shown);

        box.set_value("before");
        box.selectAll();
        // The box's own menu must paste by the same rules as the keyboard does, so the same text
        // is pasted again through its entry with the letter P.
        QContextMenuEvent menu_wanted(QContextMenuEvent::Keyboard, {}, {});
        QCoreApplication::sendEvent(&box, &menu_wanted);
        auto *menu = box.findChild<QMenu *>();
        ASSERT_TRUE(menu);
        QTest::keyClick(menu, Qt::Key_P);
        // The menu is a child of the box; left alive, it could be found again in the next round.
        delete menu;
        EXPECT_EQ(box.value(), shown);
    }
    box.set_value("stored\tas it is\n");
    EXPECT_EQ(box.value(), "stored\tas it is\n");
}

TEST(TextBox, EachKindOfSpaceBecomesABlank)
{
    TextBox box("box");
    box.show();
    type(&box, {});
    paste(box, QStringLiteral(u"Ann\u202fLee\u00a0"));
    EXPECT_EQ(box.value(), "Ann Lee ");
    // One blank is there from the pasted no-break space, this key adds a second, and the wide
    // space composed below makes the third.
    QTest::sendKeyEvent(QTest::Click, &box, Qt::Key_nobreakspace, QStringLiteral(u"\u00a0"), {});
    QInputMethodEvent composed;
    composed.setCommitString(QStringLiteral(u"\u3000李"));
    QCoreApplication::sendEvent(&box, &composed);
    EXPECT_EQ(box.value(), QStringLiteral(u"Ann Lee   李"));
    box.set_value(QStringLiteral(u"stored\u00a0so"));
    EXPECT_EQ(box.value(), QStringLiteral(u"stored\u00a0so"));
}

TEST(TextBox, InvisibleMarksAreNotPasted)
{
    TextBox box("box");
    box.show();
    type(&box, {});
    // Direction marks, a soft hyphen and a word joiner go without leaving a blank in their place.
    paste(box, QStringLiteral(u"\u2068An\u00adn\u200e \u2060Lee\u2069\u200f"));
    EXPECT_EQ(box.value(), "Ann Lee");
    type(&box, {});
    paste(box, QStringLiteral(u"می\u200cخواهم")); // shapes the letters
    EXPECT_EQ(box.value(), QStringLiteral(u"می\u200cخواهم"));
}

TEST(TextArea, LinesEndInCrLfOutside)
{
    TextArea area("notes", 8);
    area.show();
    area.set_value("a\r\nb\u00a0c");
    EXPECT_EQ(area.value(), "a\r\nb\u00a0c");
    // Position 3 is the b when counted in the outside text, where CR and LF are two characters;
    // within the document the line end is only one.
    area.select_refused(3);
    EXPECT_EQ(area.textCursor().selectedText(), "b");

    QTest::keyClick(&area, Qt::Key_End);
    QTest::keyClick(&area, Qt::Key_Return);
    QTest::keyClick(&area, Qt::Key_Return); // takes two characters of the eight
    EXPECT_EQ(area.value(), "a\r\nb\u00a0c\r\n");
    // Seven of the eight places are taken, so a line end does not fit and no half of it may go in.
    type(&area, "abcdefg");
    QTest::keyClick(&area, Qt::Key_Return);
    EXPECT_EQ(area.value(), "abcdefg");
}

TEST(TextArea, TabMovesTheFocus)
{
    QWidget window;
    TextArea area("notes", 8, &window);
    TextBox next("next", 8, &window);
    window.show();
    area.setFocus();
    // An area would by default put a tab into its text, and then the keyboard could not leave it.
    QTest::keyClick(&area, Qt::Key_Tab);
    EXPECT_EQ(window.focusWidget(), &next);
    EXPECT_EQ(area.value(), "");
}
