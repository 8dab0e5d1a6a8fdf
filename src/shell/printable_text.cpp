/*
 * Shows text that can be read but not edited, above buttons that print it in either orientation or
 * copy it. The buttons fetch the text when clicked, so they work on whatever show_lines() set
 * last.
 */
#include "shell/printable_text.h"

#include "platform/controls/make.h"
#include "shell/print_lines.h"

#include <QApplication>
#include <QVBoxLayout>

PrintableText::PrintableText(const Names &names, int least_lines, QWidget *parent)
    : QWidget(parent), text_(new TextArea(names.text, 60000, this))
{
    text_->setReadOnly(true);
    text_->setLineWrapMode(QPlainTextEdit::NoWrap);
    // The height the text area would like is ignored. The minimum set next, one line more than
    // asked for, and the stretch in the column decide instead.
    text_->setSizePolicy(QSizePolicy::Expanding, QSizePolicy::Ignored);
    text_->setMinimumHeight((least_lines + 1) * text_->fontMetrics().lineSpacing());
    // Makes the click function for one orientation. The whole text goes as a single entry without
    // a title; print_lines() splits it at its line breaks.
    const auto print = [this](QPageLayout::Orientation orientation) {
        return [this, orientation] { print_lines({}, QStringList{text_->value()}, orientation); };
    };
    auto *buttons = new QHBoxLayout;
    buttons->setSpacing(3);
    buttons->addWidget(
        make_small_button(names.landscape, "print (l)", {}, this, print(QPageLayout::Landscape)));
    buttons->addWidget(make_small_button(names.portrait, "print(p)", {}, this, print(QPageLayout::Portrait)));
    // Copies the whole text, whatever part of it is selected.
    buttons->addWidget(make_small_button(names.copy, "copy", {}, this,
                                         [this] { QApplication::clipboard()->setText(text_->value()); }));
    buttons->addStretch();

    auto *column = new QVBoxLayout(this);
    column->setContentsMargins({});
    column->setSpacing(3);
    column->addWidget(text_, 1);
    column->addLayout(buttons);
}

// Replaces what was shown before; an empty list leaves the area empty.
void PrintableText::show_lines(const QStringList &lines)
{
    text_->set_value(lines.join("\r\n"));
}
