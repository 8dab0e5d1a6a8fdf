/*
 * Shows a dialog that looks for a text among the names of the knock-out draw in the draw window.
 * `places_with` turns each hit into a line that carries its place, and a click on the line hands
 * that place back to the draw window.
 */
#include "draw/edits/draw_search.h"

#include "core/box_checks.h"
#include "core/text.h"
#include "draw/sheet/draw.h"
#include "draw/sheet/knockout_view.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QFormLayout>

namespace {

std::vector<Line> places_with(const QString &text)
{
    std::vector<Line> lines;
    // Null for any other kind of view, and then nothing is found.
    const auto *view = qobject_cast<KnockoutView *>(draw_window().view());
    const QStringList names = view ? view->sheet().names() : QStringList();
    // Places count from 1 but names from 0: the first name is listed with a 1 before it.
    for (qsizetype place = 1; place <= names.size(); ++place)
        if (name_key(names[place - 1]).contains(name_key(text)))
            lines.push_back({QString::number(place) + " " + names[place - 1], place});
    return lines;
}

} // namespace

void search_draw()
{
    Dialog window("draw_search", "search draw ( first round)", &draw_window());
    auto *wanted = new TextBox("Text1", 50, &window);
    auto *found = new LineList("List1", &window);
    auto *count = make_label("Label3", "0", &window);
    on(found, &LineList::line_clicked, &window,
       [found](int line) { draw_window().show_r1_match_handle(static_cast<int>(found->id(line))); });

    auto *search = make_main_button("Command1", "search", &window, [&] {
        // An empty text would be contained in every name. The earlier results stay.
        if (is_blank(wanted->value()) || !validate_chars(CharClass::SearchDisallow, *wanted))
            return;
        found->set_lines(places_with(wanted->value()));
        count->setNum(found->count());
    });
    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("", "search results", &window));
    heading->addStretch();
    heading->addWidget(count);
    auto *content = new QFormLayout;
    content->addRow("search criteria", wanted);
    content->addRow(heading);
    content->addRow(found);
    window.lay_out(content, {search, make_button("Command2", "close", &window, [&] { window.close(); })});
    window.resize(360, 320);
    // After `resize`, since it needs the new width.
    window.move(
        draw_window().mapToGlobal(QPoint(draw_window().width() - window.width(), 0))); // off the names
    window.exec();
}
