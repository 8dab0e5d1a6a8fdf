/*
 * Turns a test's wishes into mouse and key events on the controls. Lines are clicked at a spot
 * that place_of finds, and menus and lists are opened before an entry is taken. A modal window
 * holds up the call that opens it, so when_window_opens has to be called before that, and its
 * steps run from the window's own event loop.
 */
#include "support/hands.h"

#include <QAbstractItemView>
#include <QApplication>
#include <QMenuBar>
#include <QPointer>

static QPoint place_of(LineList *list, int line)
{
    const QModelIndex index = list->model()->index(line, 0);
    list->scrollTo(index);
    const QRect shown = list->visualRect(index) & list->viewport()->rect();
    return shown.center();
}

void click_line(LineList *list, int line, Qt::KeyboardModifiers keys)
{
    QTest::mouseClick(list->viewport(), Qt::LeftButton, keys, place_of(list, line));
}

void click_ids(LineList *list, std::initializer_list<qint64> ids)
{
    // The first click has no key and so replaces the earlier selection; those after it add with
    // Ctrl.
    Qt::KeyboardModifiers keys;
    for (const qint64 id : ids) {
        ASSERT_GE(list->line_of(id), 0) << id;
        click_line(list, list->line_of(id), keys);
        keys = Qt::ControlModifier;
    }
}

std::vector<qint64> ids_of(const LineList *list)
{
    std::vector<qint64> ids;
    for (const Line &line : list->lines())
        ids.push_back(line.id);
    return ids;
}

void double_click_line(LineList *list, int line)
{
    const QPoint place = place_of(list, line);
    QTest::mouseClick(list->viewport(), Qt::LeftButton, {}, place);
    QTest::mouseDClick(list->viewport(), Qt::LeftButton, {}, place);
    // Qt reports a double click as press, release, double click and release; this is the last of
    // them.
    QTest::mouseRelease(list->viewport(), Qt::LeftButton, {}, place);
}

void right_click_line(LineList *list, int line)
{
    QTest::mouseClick(list->viewport(), Qt::RightButton, {}, place_of(list, line));
}

void type(QWidget *control, const QString &text)
{
    control->setFocus();
    QTest::keyClick(control, Qt::Key_A, Qt::ControlModifier);
    QTest::keyClick(control, Qt::Key_Delete);
    QTest::keyClicks(control, text);
}

void type_on(QWidget *window, const char *keys)
{
    // The focus is looked up anew for each key, since the one before may have moved it.
    for (; *keys; ++keys)
        QTest::keyClick(window->window()->focusWidget(), *keys);
}

void choose(QComboBox *box, const QString &text)
{
    const int entry = box->findText(text);
    ASSERT_GE(entry, 0) << text.toStdString();
    box->showPopup();
    QAbstractItemView *view = box->view();
    // Only marks the entry in the open list; the box takes it over on Return, as it does for a
    // user.
    view->setCurrentIndex(box->model()->index(entry, box->modelColumn()));
    QTest::keyClick(view, Qt::Key_Return);
    QCoreApplication::sendPostedEvents(box, QEvent::MetaCall); // the command starts when the list has closed
}

void choose_tab(QWidget *window, int tab)
{
    auto *bar = window->findChild<QTabBar *>();
    QTest::mouseClick(bar, Qt::LeftButton, {}, bar->tabRect(tab).center());
}

bool choose_from_menu_bar(QWidget *window, const QString &menu, const QString &entry)
{
    const auto with_text = [](QWidget *menus, const QString &text) {
        for (QAction *action : menus->actions())
            if (action->text() == text)
                return action;
        throw std::runtime_error("no menu entry " + text.toStdString());
    };
    auto *bar = window->findChild<QMenuBar *>();
    QAction *title = with_text(bar, menu);
    QTest::mouseClick(bar, Qt::LeftButton, {}, bar->actionGeometry(title).center());
    QAction *action = with_text(title->menu(), entry);
    // Read before the click, as the command may change it.
    const bool enabled = action->isEnabled();
    QTest::mouseClick(title->menu(), Qt::LeftButton, {}, title->menu()->actionGeometry(action).center());
    title->menu()->close(); // a disabled entry leaves it open
    return enabled;
}

void search_in_vain(QWidget *window, const char *button)
{
    when_window_opens([](QWidget *search) {
        type(find<QWidget>(search, "search_string"), "nobody at all");
        click(search, "find_first");
    });
    click(window, button);
}

void when_window_opens(std::function<void(QWidget *)> steps)
{
    const auto *test = testing::UnitTest::GetInstance()->current_test_info();
    // The steps are copied, but what they hold by reference must still live when the window opens.
    QTimer::singleShot(0, qApp, [steps, test] {
        // Steps left over from a finished test must not work on a window of the next one.
        if (test != testing::UnitTest::GetInstance()->current_test_info())
            return; // its window never opened
        // The steps may close and delete the window; the pointer is null then.
        QPointer<QWidget> window = QApplication::activeModalWidget();
        // No modal window yet: tries again at the next turn of the event loop.
        if (!window)
            return when_window_opens(steps);
        try {
            steps(window);
        } catch (const std::exception &error) { // Qt's event loop lets none pass
            ADD_FAILURE() << error.what();
        }
        if (window && window->isVisible())
            window->close();
        // One with typed work asks first, and stays where a test has no answer.
        if (auto *dialog = qobject_cast<QDialog *>(window.data()); dialog && dialog->isVisible())
            dialog->done(QDialog::Rejected);
    });
}
