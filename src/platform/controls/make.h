// Controls in one line each: name, caption, and what a click does.
#pragma once

#include "platform/controls/handler.h"
#include "platform/controls/wheel.h"
#include "platform/line.h"

#include <QCheckBox>
#include <QComboBox>
#include <QLabel>
#include <QPushButton>
#include <QRadioButton>
#include <vector>

inline void keep_space_when_hidden(QWidget *control)
{
    QSizePolicy policy = control->sizePolicy();
    policy.setRetainSizeWhenHidden(true);
    control->setSizePolicy(policy);
}

// Enter presses the button that has the focus, and no other but the window's main button.
inline QPushButton *make_button(const char *name, const QString &caption, QWidget *parent)
{
    auto *button = new QPushButton(caption, parent);
    button->setObjectName(name);
    button->setAutoDefault(false);
    return button;
}

template <class Handler>
QPushButton *make_button(const char *name, const QString &caption, QWidget *parent, Handler handler)
{
    auto *button = make_button(name, caption, parent);
    on(button, &QPushButton::clicked, parent, [handler]() mutable { handler(); });
    return button;
}

// No wider than its short caption needs; the tip spells it out.
template <class Handler>
QPushButton *make_small_button(const char *name, const QString &caption, const QString &tip, QWidget *parent,
                               Handler handler)
{
    auto *button = make_button(name, caption, parent, handler);
    button->setToolTip(tip);
    button->setFixedWidth(button->fontMetrics().horizontalAdvance(caption) + 24);
    return button;
}

// What the window is for, such as "save" or "ok", never what deletes: one for each window or page. Enter
// presses it from everywhere but buttons, command menus, text of several lines, and boxes and lists with an
// Enter of their own (their returnPressed or activated is connected).
template <class Handler>
QPushButton *make_main_button(const char *name, const QString &caption, QWidget *parent, Handler handler)
{
    auto *button = make_button(name, caption, parent, handler);
    button->setDefault(true);
    return button;
}

inline QLabel *make_label(const char *name, const QString &text, QWidget *parent)
{
    auto *label = new QLabel(text, parent);
    label->setObjectName(name);
    label->setTextFormat(Qt::PlainText);
    return label;
}

inline QCheckBox *make_check_box(const char *name, const QString &caption, QWidget *parent)
{
    auto *box = new QCheckBox(caption, parent);
    box->setObjectName(name);
    return box;
}

inline QComboBox *make_choice(const char *name, const QStringList &choices, QWidget *parent)
{
    auto *box = new QComboBox(parent);
    box->setObjectName(name);
    box->addItems(choices);
    ignore_wheel(box);
    return box;
}

inline QRadioButton *make_radio_button(const char *name, const QString &caption, QWidget *parent)
{
    auto *button = new QRadioButton(caption, parent);
    button->setObjectName(name);
    return button;
}
