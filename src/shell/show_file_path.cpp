/*
 * Builds a modal dialog around a read-only box with the path; its buttons copy the path or open
 * the file in the viewer above it.
 */
#include "shell/show_file_path.h"

#include "platform/controls/make.h"
#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>
#include <QClipboard>
#include <QFileInfo>
#include <QGuiApplication>

void show_file_path(QWidget *caller, const QString &path)
{
    Dialog window("show_file_path", "saved file", caller);
    auto *shown_path = new TextBox("path", 32767, &window);
    shown_path->set_value(path);
    shown_path->setReadOnly(true);
    // A path 400 pixels wide gets a box of 420; short ones get 300, and long ones stop at 640.
    shown_path->setMinimumWidth(qBound(300, shown_path->fontMetrics().horizontalAdvance(path) + 20, 640));
    auto *content = new QVBoxLayout;
    content->addWidget(shown_path);

    const QString name = QFileInfo(path).fileName();
    // These handlers refer to local variables, which live until exec() returns.
    auto *copy = make_button("copy", "copy", &window, [&] { QGuiApplication::clipboard()->setText(path); });
    auto *view = make_button("view", "view", &window, [&] { view_file(&window, path, name, name); });
    auto *close = make_main_button("close", "close", &window, [&] { window.close(); });
    window.lay_out(content, {copy, view, close});
    window.exec();
}
