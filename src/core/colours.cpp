#include "core/colours.h"

#include "core/program.h"

#include <QAbstractItemView>
#include <QComboBox>
#include <QGuiApplication>
#include <QLineEdit>
#include <QPalette>
#include <QPlainTextEdit>
#include <QTextEdit>

QColor colour_from_number(qint64 number)
{
    // Numbers with the highest bit set mean a colour of the system.
    switch (static_cast<quint32>(number)) {
    case 0x80000005:
        return QGuiApplication::palette().color(QPalette::Base);
    case 0x80000008:
        return QGuiApplication::palette().color(QPalette::Text);
    case 0x8000000F:
        return QGuiApplication::palette().color(QPalette::Button);
    default:
        return QColor(number & 0xFF, number >> 8 & 0xFF, number >> 16 & 0xFF);
    }
}

qint64 number_of_colour(const QColor &colour)
{
    return colour.red() | colour.green() << 8 | colour.blue() << 16;
}

void apply_form_colors(QWidget *window)
{
    const QColor back = colour_from_number(program().config.number("colors_backcolor"));
    const QColor text = colour_from_number(program().config.number("colors_textcolor"));
    QPalette palette;
    // A closed drop-down list is painted like a button.
    for (const auto role : {QPalette::Base, QPalette::Button})
        palette.setColor(role, back);
    for (const auto group : {QPalette::Active, QPalette::Inactive})
        for (const auto role : {QPalette::Text, QPalette::ButtonText})
            palette.setColor(group, role, text);

    for (QWidget *control : window->findChildren<QWidget *>())
        if (qobject_cast<QAbstractItemView *>(control) || qobject_cast<QComboBox *>(control) ||
            qobject_cast<QLineEdit *>(control) || qobject_cast<QPlainTextEdit *>(control) ||
            qobject_cast<QTextEdit *>(control))
            control->setPalette(palette);
}
