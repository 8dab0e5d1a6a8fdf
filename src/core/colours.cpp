/*
 * Turns stored colour numbers into QColor and back, and paints the input controls of a window with
 * the two colours from the settings. Painting goes through the children that exist at the time of
 * the call, so controls that are added later keep the palette they were made with.
 */
#include "core/colours.h"

#include "core/program.h"

#include <QAbstractItemView>
#include <QAbstractSpinBox>
#include <QComboBox>
#include <QGuiApplication>
#include <QLineEdit>
#include <QPalette>
#include <QPlainTextEdit>
#include <QTextEdit>

// Only the low 32 bits select the case, so a system colour also matches in its negative form:
// -2147483643 becomes 0x80000005.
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
        // For 65535, which is 0x00FFFF, this gives red 255, green 255 and blue 0.
        return QColor(number & 0xFF, number >> 8 & 0xFF, number >> 16 & 0xFF);
    }
}

// The result lies between 0 and 16777215, so a system colour that went through
// `colour_from_number` comes back as the plain colour it had then. Transparency is dropped.
qint64 number_of_colour(const QColor &colour)
{
    return colour.red() | colour.green() << 8 | colour.blue() << 16;
}

void apply_form_colors(QWidget *window)
{
    const QColor back = colour_from_number(program().config.number("colors_backcolor"));
    const QColor text = colour_from_number(program().config.number("colors_textcolor"));
    // The text colour leaves out the disabled group, so disabled controls keep the default
    // palette's text colour there. The background is set for all groups.
    const auto paint = [&](QPalette &palette, QPalette::ColorRole back_role, QPalette::ColorRole text_role) {
        palette.setColor(back_role, back);
        palette.setColor(QPalette::Active, text_role, text);
        palette.setColor(QPalette::Inactive, text_role, text);
    };
    QPalette field;
    paint(field, QPalette::Base, QPalette::Text);
    QPalette drop_down = field; // painted like a button while it is closed
    paint(drop_down, QPalette::Button, QPalette::ButtonText);

    for (QWidget *control : window->findChildren<QWidget *>()) {
        // The search goes down through all levels and also finds children that are windows of
        // their own, or lie in one. Those are passed over.
        if (control->window() != window->window())
            continue;
        if (qobject_cast<QComboBox *>(control))
            control->setPalette(drop_down);
        else if (qobject_cast<QAbstractItemView *>(control) || qobject_cast<QAbstractSpinBox *>(control) ||
                 qobject_cast<QLineEdit *>(control) || qobject_cast<QPlainTextEdit *>(control) ||
                 qobject_cast<QTextEdit *>(control))
            control->setPalette(field);
    }
}
