/*
 * Shows a text of login details in a box and lets the director copy or print it. init puts the
 * text there; the buttons take it from the box when they are pressed, not from a stored copy.
 */
#include "online/browser/forgot_password.h"

#include "platform/controls/geometry.h"
#include "platform/controls/make.h"
#include "shell/print_lines.h"

#include <QApplication>
#include <QVBoxLayout>

ForgotPassword::ForgotPassword(QWidget *caller)
    : Dialog("forgot_password", "forgot password", caller), text_(new TextArea("Text1", 60000, this))
{
    // Each detail stays on its own line, however long the link is.
    text_->setLineWrapMode(QPlainTextEdit::NoWrap);
    auto *content = new QVBoxLayout;
    content->addWidget(text_);
    lay_out(content, {make_button("Command2", "print(p)", this, [this] { print(QPageLayout::Portrait); }),
                      make_button("Command3", "print(l)", this, [this] { print(QPageLayout::Landscape); }),
                      make_button("Command4", "copy", this,
                                  [this] { QApplication::clipboard()->setText(text_->value()); }),
                      make_button("Command1", "close", this, [this] { close(); })});
    resize(pixels(4680), pixels(2775));
}

bool ForgotPassword::init(const QString &details)
{
    text_->set_value(details);
    return true;
}

void ForgotPassword::print(QPageLayout::Orientation orientation)
{
    // The whole text goes as one element, with its line breaks inside; the two print buttons
    // differ in orientation alone.
    print_lines({}, QStringList{text_->value()}, orientation);
}
