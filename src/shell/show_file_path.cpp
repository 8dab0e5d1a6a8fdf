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
    auto *shown_path = new TextBox("Text1", 32767, &window);
    shown_path->set_value(path);
    shown_path->setReadOnly(true);
    shown_path->setMinimumWidth(400);

    auto *buttons = new QHBoxLayout;
    buttons->addStretch();
    buttons->addWidget(
        make_button("copy", "copy", &window, [&] { QGuiApplication::clipboard()->setText(path); }));
    buttons->addWidget(make_button("view", "view", &window, [&] {
        const QString name = QFileInfo(path).fileName();
        view_file(&window, path, name, name);
    }));
    buttons->addWidget(make_button("close", "close", &window, [&] { window.close(); }));

    auto *layout = new QVBoxLayout(&window);
    layout->addWidget(shown_path);
    layout->addLayout(buttons);
    window.exec();
}
