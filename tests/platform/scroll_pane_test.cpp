/*
 * Tests a scroll pane in a window whose content is far higher than a screen. HighWindow builds and
 * shows that window; the tests then drive it by focus or by wheel events and read what became
 * visible or how far the scroll bar moved. The window has to be active before a control is given
 * the focus, or there is no change of focus for the pane to follow.
 */
#include "platform/controls/scroll_pane.h"

#include "platform/controls/make.h"
#include "platform/controls/number_box.h"
#include "support/hands.h"

#include <QScreen>
#include <QScrollBar>
#include <QVBoxLayout>
#include <QWheelEvent>

namespace {

// Turns the wheel by one notch towards the user (-120 eighths of a degree are 15 degrees). The
// event goes to the control itself, so the pane scrolls only if the control does not keep it.
void turn_wheel(QWidget *control)
{
    const QPointF place = control->rect().center();
    QWheelEvent wheel(place, control->mapToGlobal(place), {}, {0, -120}, {}, {}, Qt::NoScrollPhase, false);
    QSpontaneKeyEvent::setSpontaneous(&wheel); // as by the user: others stay with the control
    qApp->notify(control, &wheel);
}

// A window whose content is higher than any screen, with some controls at its top and one at its end.
struct HighWindow {
    QWidget window;
    // Stands before the controls because members are made in this order and each control takes it
    // as its parent.
    QWidget *content = new QWidget;
    QComboBox *choice = make_choice("choice", {"male", "female"}, content);
    QSpinBox *number = new NumberBox("number", 1, 9, content);
    CommandMenu *menu = new CommandMenu("menu", "select...", content);
    QPushButton *last = make_button("last", "last", content);
    ScrollPane *pane = new ScrollPane(content);

    HighWindow()
    {
        auto *column = new QVBoxLayout(content);
        for (QWidget *control : std::initializer_list<QWidget *>{choice, number, menu})
            column->addWidget(control);
        column->addSpacing(5000);
        column->addWidget(last);
        (new QVBoxLayout(&window))->addWidget(pane);
        pane->fit_to_screen();
        window.show();
    }
};

} // namespace

TEST(ScrollPane, KeepsTheWindowOnTheScreenAndFollowsTheFocus)
{
    HighWindow high;
    EXPECT_LE(high.window.frameGeometry().height(), high.window.screen()->availableSize().height());
    EXPECT_TRUE(high.last->visibleRegion().isEmpty());
    QApplication::setActiveWindow(&high.window);
    high.last->setFocus();
    EXPECT_FALSE(high.last->visibleRegion().isEmpty());
}

TEST(ScrollPane, ScrollsWhenTheWheelTurnsOverAListOrNumber)
{
    HighWindow high;
    for (QWidget *control : std::initializer_list<QWidget *>{high.choice, high.number, high.menu}) {
        // Back to the top, so that a value above 0 is owed to this control and not to the one
        // before.
        high.pane->verticalScrollBar()->setValue(0);
        turn_wheel(control);
        EXPECT_GT(high.pane->verticalScrollBar()->value(), 0) << control->objectName().toStdString();
    }
    EXPECT_EQ(high.choice->currentText(), "male");
    EXPECT_EQ(high.number->value(), 1);
}
