/*
 * Checks a window as a user meets it: its size, its captions, its default button, the order of Tab
 * and its tab pages. check_window looks at the window as it opened, then check_tabs brings up one
 * page after the other and has check_shown repeat the same checks on each. Only visible controls
 * are judged, so a page has to be on show when its turn comes. What is wrong is reported without
 * stopping, so one run can name several controls.
 */
#include "support/check_window.h"

#include "platform/controls/text_boxes.h"
#include "support/hands.h"

#include <QLabel>
#include <QPushButton>
#include <QScreen>
#include <QScrollArea>
#include <QStackedWidget>
#include <numeric>

namespace {

// Whether one cut after the other, straight through the window, parts the first controls from the next ones,
// which stand below them or on their right.
bool stand_in_order(const QList<QRect> &controls)
{
    // The smallest rectangle around them all. The null QRect it starts from adds nothing to a
    // union.
    const auto around = [](const QList<QRect> &some) {
        return std::accumulate(some.begin(), some.end(), QRect(), std::bit_or<>());
    };
    // For A at the top left, B on its right and C below both, the cut after A fails, as C begins
    // at the same left edge. The cut after B works, and then A and B are parted by a cut of their
    // own. In the order A, C, B no cut works, and the answer is false.
    for (qsizetype at = 1; at < controls.size(); ++at) {
        const QList<QRect> first = controls.first(at), next = controls.sliced(at);
        // QRect counts bottom and right as the last pixels inside, so controls that touch are
        // still parted: 20 pixels from 0 end at 19, and the next may begin at 20.
        if (around(first).bottom() < around(next).top() || around(first).right() < around(next).left())
            return stand_in_order(first) && stand_in_order(next);
    }
    // One control alone is in order; two or more that no cut parts are not.
    return controls.size() < 2;
}

// The controls that Tab passes until one comes again.
QList<QWidget *> passed_by_tab(QWidget *window)
{
    const auto takes_tab = [](QWidget *control) {
        return control->focusPolicy() & Qt::TabFocus && control->isVisible() && control->isEnabled();
    };
    QWidget *control = window->nextInFocusChain();
    // The focus chain is a ring, so the walk ends at the window itself if no control takes Tab.
    while (!takes_tab(control) && control != window)
        control = control->nextInFocusChain();
    control->setFocus();
    QList<QWidget *> passed;
    // Ends at the first control met twice. After A, B, C the focus should be on A again; if C
    // keeps the Tab for itself, or passes it to B, the comparison below fails.
    while (!passed.contains(window->focusWidget())) {
        passed += window->focusWidget();
        QTest::keyClick(passed.last(), Qt::Key_Tab);
    }
    if (passed.last()->objectName() != "draw_container") { // from there it goes to the draw's "save"
        EXPECT_EQ(window->focusWidget(), passed.first()) << "Tab doesn't come to all controls again";
    }
    return passed;
}

// Pages lie on top of each other, and what scrolls moves: each of them is a place of its own.
bool stand_in_order(const QWidget *window, const QList<QWidget *> &passed)
{
    std::map<QWidget *, QList<QWidget *>> places;
    const std::function<void(QWidget *)> add = [&](QWidget *control) {
        QWidget *place = control->parentWidget();
        // The window is asked for first, as it may have no parent to look at. Otherwise a place is
        // a page in a stack, or the contents of a scroll area, whose parent is the viewport and
        // whose grandparent is the area.
        const auto is_place = [&] {
            const QWidget *around = place->parentWidget();
            return place == window || qobject_cast<const QStackedWidget *>(around) ||
                   qobject_cast<const QScrollArea *>(around->parentWidget());
        };
        while (!is_place())
            place = place->parentWidget();
        // A page comes up again with each control on it, but counts once in the place around it,
        // where the first of them was passed.
        if (places[place].contains(control))
            return;
        places[place] += control;
        // What holds the place takes part in the order further out. With fields a and b on a tab
        // page, the page gets a and b, and the window gets the stack of pages as one control.
        if (place != window)
            add(place->parentWidget());
    };
    std::for_each(passed.begin(), passed.end(), add);
    // Rectangles are compared only within one place and in its own coordinates, so neither
    // scrolling nor a hidden page disturbs them.
    return std::all_of(places.begin(), places.end(), [](const auto &place) {
        QList<QRect> controls;
        for (const QWidget *control : place.second)
            controls += QRect(control->mapTo(place.first, QPoint()), control->size());
        return stand_in_order(controls);
    });
}

void check_keyboard(QWidget *window)
{
    QList<QWidget *> passed = passed_by_tab(window);
    QStringList names;
    for (const QWidget *control : passed)
        names += control->objectName();
    // Tab runs in a ring, and the walk may have begun anywhere in it: C, D, A, B becomes A, B, C,
    // D after two turns. The names were collected before, so a failure tells the order as it was
    // passed.
    for (qsizetype at = 0; at < passed.size(); ++at) { // whichever was the first
        if (stand_in_order(window, passed))
            return;
        passed.append(passed.takeFirst());
    }
    ADD_FAILURE() << "Tab passes " << names.join(' ').toStdString();
}

bool is_caption_whole(const QWidget *control)
{
    if (const auto *label = qobject_cast<const QLabel *>(control)) {
        // A label that ignores its size hint may be narrower than its text, so it passes at any
        // size.
        const bool is_data = label->sizePolicy().horizontalPolicy() == QSizePolicy::Ignored;
        const int height =
            label->wordWrap() ? label->heightForWidth(label->width()) : label->sizeHint().height();
        return is_data || (label->height() >= height &&
                           (label->wordWrap() || label->width() >= label->sizeHint().width()));
    }
    // Has to come before QAbstractButton, which a push button is too and which would measure it by
    // its size hint.
    if (const auto *button = qobject_cast<const QPushButton *>(control)) {
        // Measures the text as it is drawn, without the "&" that marks a shortcut.
        const QSize text = button->fontMetrics().size(Qt::TextShowMnemonic, button->text());
        return button->width() >= text.width() + 4 && button->height() >= text.height();
    }
    if (const auto *button = qobject_cast<const QAbstractButton *>(control))
        return button->text().isEmpty() || button->width() >= button->sizeHint().width();
    // The last tab has to end inside the bar: in one 200 wide its right edge may be 199 at most.
    if (const auto *tabs = qobject_cast<const QTabBar *>(control))
        return tabs->tabRect(tabs->count() - 1).right() < tabs->width();
    return true;
}

// Only what scrolls may show a part of a control.
bool is_cut_off(const QWidget *control)
{
    // Exempt is what lies directly on a viewport, such as the contents of a scroll area. Controls
    // further inside are still measured against their own parent.
    const QWidget *parent = control->parentWidget();
    const bool scrolls = qobject_cast<const QAbstractScrollArea *>(parent->parentWidget());
    return !scrolls && !parent->rect().contains(control->geometry());
}

// What is typed into a one-line box is saved by Enter, and nothing is deleted by it.
void check_main_button(const QWidget *window)
{
    const auto on_show = [](const auto &controls, auto wanted) {
        return std::any_of(controls.begin(), controls.end(),
                           [&](auto *control) { return control->isVisible() && wanted(control); });
    };
    const auto buttons = window->findChildren<QPushButton *>();
    const bool takes_text = on_show(window->findChildren<TextBox *>(), [](TextBox *box) {
        const bool is_in_spin_box = box->focusProxy(); // stored at once
        return !box->isReadOnly() && !box->has_own_enter() && !is_in_spin_box;
    });
    // A default button is demanded only where some visible box needs Enter, but a default "delete"
    // is refused in either case.
    EXPECT_TRUE(!takes_text || on_show(buttons, [](QPushButton *button) { return button->isDefault(); }));
    EXPECT_FALSE(on_show(
        buttons, [](QPushButton *button) { return button->isDefault() && button->text() == "delete"; }));
}

void check_shown(QWidget *window, const QString &name)
{
    // Taken first, because check_keyboard moves the focus.
    if (const QString folder = qEnvironmentVariable("VELLOMARK_PICTURES"); !folder.isEmpty())
        window->grab().save(folder + "/" + name + ".png");
    // Children that are windows of their own are left out.
    for (const QWidget *control : window->findChildren<QWidget *>())
        if (control->isVisible() && control->window() == window) {
            EXPECT_TRUE(is_caption_whole(control)) << control->objectName().toStdString();
            EXPECT_FALSE(is_cut_off(control)) << control->objectName().toStdString();
        }
    check_main_button(window);
    check_keyboard(window);
}

// With the cursor in the last field of the page that is left.
void click_tab(QTabWidget *tabs, int from, int tab)
{
    tabs->setCurrentIndex(from);
    // Each field takes the focus from the one before, so the last one keeps it.
    for (QWidget *field : tabs->widget(from)->findChildren<QWidget *>())
        if (dynamic_cast<TextField *>(field))
            field->setFocus();
    QTest::mouseClick(tabs->tabBar(), Qt::LeftButton, {}, tabs->tabBar()->tabRect(tab).center());
    for (int page = 0; page < tabs->count(); ++page)
        EXPECT_EQ(tabs->widget(page)->isVisible(), page == tab) << "from tab " << from << " to " << tab;
}

void check_tabs(QWidget *window, const QString &name)
{
    for (auto *tabs : window->findChildren<QTabWidget *>()) {
        const auto is_on_show = [tabs](int tab) { return tabs->isVisible() && tabs->isTabEnabled(tab); };
        for (int tab = 0; tab < tabs->count(); ++tab) {
            if (!is_on_show(tab))
                continue;
            // The start may be the tab itself, so at least one click is made, and each ends on
            // this tab: three enabled tabs get nine clicks and three checks.
            for (int from = 0; from < tabs->count(); ++from)
                if (is_on_show(from))
                    click_tab(tabs, from, tab);
            check_shown(window, name + "-" + QString::number(tab + 1));
        }
    }
}

} // namespace

void check_window(QWidget *window, const QString &name)
{
    QApplication::setActiveWindow(window);
    // Lets pending layouts and events finish, so that the sizes measured below are the final ones.
    QCoreApplication::processEvents();
    EXPECT_TRUE(window->screen()->availableGeometry().contains(window->frameGeometry()))
        << window->frameGeometry().width() << " x " << window->frameGeometry().height();
    check_shown(window, name);
    check_tabs(window, name);
}
