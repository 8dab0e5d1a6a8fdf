// The user's hands: finds controls by their names and works them by real clicks and keys.
#pragma once

#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "support/print.h"

#include <QTabBar>
#include <QTest>
#include <QTimer>
#include <gtest/gtest.h>

template <class Control>
Control *find(QWidget *window, const char *name)
{
    auto *control = window->findChild<Control *>(name);
    if (!control)
        throw std::runtime_error(std::string("no control ") + name);
    return control;
}

inline void click(QWidget *control)
{
    QTest::mouseClick(control, Qt::LeftButton);
}

inline void click(QWidget *window, const char *name)
{
    click(find<QWidget>(window, name));
}

void click_line(LineList *list, int line, Qt::KeyboardModifiers keys = {});
void click_ids(LineList *list, std::initializer_list<qint64> ids); // the lines with these, and no others
std::vector<qint64> ids_of(const LineList *list);                  // of all its lines
void double_click_line(LineList *list, int line);
void right_click_line(LineList *list, int line);
void type(QWidget *control, const QString &text); // in place of what it holds
void type_on(QWidget *window, const char *keys);  // each into the control that has the focus by then

// Opens the drop-down list and clicks the entry with this text.
void choose(QComboBox *box, const QString &text);

void choose_tab(QWidget *window, int tab); // of its only tab control

// Opens a menu of the window's menu bar and clicks an entry; false: the entry is disabled.
bool choose_from_menu_bar(QWidget *window, const QString &menu, const QString &entry);

// Opens the search by a button and looks for a text that no line has.
void search_in_vain(QWidget *window, const char *button);

// Runs `steps` with the next modal window as soon as it shows, then closes it if it is still open.
void when_window_opens(std::function<void(QWidget *window)> steps);
