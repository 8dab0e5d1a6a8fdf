/*
 * Checks that an exception thrown in an event handler of a Guarded widget ends as a message to the
 * user. Canvas throws when it is painted, clicked or closed, and ScriptedMessages collects the
 * texts. Errors in painting and closing are announced later from the event loop, one in a click at
 * once.
 */
#include "platform/controls/guarded.h"

#include "platform/controls/handler.h"
#include "support/hands.h"
#include "support/messages.h"

#include <QPainter>

namespace {

struct Canvas : Guarded<QWidget> {
    QString error = "cannot paint";
    int running_handlers_in_click = 0;

    void paintEvent(QPaintEvent *) override
    {
        QPainter painter(this);
        throw std::runtime_error(error.toStdString());
    }
    void mousePressEvent(QMouseEvent *) override
    {
        running_handlers_in_click = running_handlers();
        throw std::runtime_error("cannot choose");
    }
    void closeEvent(QCloseEvent *) override
    {
        // An empty error lets the close event pass, and it counts as accepted unless a handler
        // says otherwise.
        if (!error.isEmpty())
            throw std::runtime_error("cannot save");
    }
};

struct GuardedTest : testing::Test {
    ScriptedMessages messages;
    Canvas canvas;

    void SetUp() override
    {
        canvas.show();
        // The first painting fails here already, and its message is taken away so that each test
        // starts with none.
        ASSERT_TRUE(QTest::qWaitFor([&] { return !messages.texts.isEmpty(); }));
        EXPECT_EQ(messages.take(), QStringList("cannot paint"));
    }
    QStringList messages_when_over()
    {
        // Nothing may have been shown while the handler ran; the message comes only with the
        // events processed next.
        EXPECT_EQ(messages.take(), QStringList());
        QCoreApplication::processEvents();
        return messages.take();
    }
};

} // namespace

TEST_F(GuardedTest, AnErrorInPaintingIsShownOnceAndAfterwards)
{
    canvas.repaint();
    // SetUp() has already seen this text, so the same error is not announced again. A new text is,
    // but once for two paintings.
    EXPECT_EQ(messages_when_over(), QStringList());
    canvas.error = "cannot paint the last match";
    canvas.repaint();
    canvas.repaint();
    EXPECT_EQ(messages_when_over(), QStringList("cannot paint the last match"));
}

TEST_F(GuardedTest, AnErrorInAClickIsAMessageAndTheClickARunningHandler)
{
    click(&canvas);
    EXPECT_EQ(messages.take(), QStringList("cannot choose"));
    EXPECT_EQ(canvas.running_handlers_in_click, 1);
    EXPECT_EQ(running_handlers(), 0);
}

TEST_F(GuardedTest, AWindowWhoseClosingFailedStaysOpen)
{
    EXPECT_FALSE(canvas.close());
    EXPECT_TRUE(canvas.isVisible());
    EXPECT_EQ(messages_when_over(), QStringList("cannot save"));
    canvas.error.clear();
    EXPECT_TRUE(canvas.close());
}
