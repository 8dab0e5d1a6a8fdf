/*
 * Shows the steps 1 to 100 and hands a clicked one to the caller at once, so closing the window
 * neither confirms nor undoes it.
 */
#include "pictures/printing/small_steps.h"

#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QBoxLayout>

void choose_small_step(QWidget *caller, int step, std::function<void(int)> set_small_step)
{
    Dialog window("small_steps", "small steps", caller);
    auto *steps = new LineList("steps", &window);
    std::vector<Line> lines;
    for (int each = 1; each <= 100; ++each)
        lines.push_back({QString::number(each), each});
    steps->set_lines(lines);
    // Selected quietly, or the step already in force would be set again.
    steps->select_quietly(steps->line_of(step));
    // Capturing locals by reference works because exec() returns only after the window has closed.
    on(steps, &LineList::line_clicked, &window, [&](int line) { set_small_step(steps->id(line)); });
    auto *content = new QVBoxLayout;
    content->addWidget(steps);
    auto *close = make_main_button("close", "close", &window, [&] { window.close(); });
    window.lay_out(content, {close});
    window.exec();
}
