/*
 * Times filling, selecting in and scrolling a list of 30,000 lines. The figures share one visible
 * list and call repaint, which paints at once instead of waiting for the event loop.
 */
#include "figures.h"

#include "platform/controls/line_list.h"

#include <QApplication>
#include <QScrollBar>

void measure_lists()
{
    std::vector<Line> lines;
    for (qint64 id = 1; id <= 30000; ++id)
        lines.push_back({QString("%1\tÉlodie Surname%1\tger\tr1\tfri05oct07").arg(id), id});

    LineList list("lines");
    list.set_tab_stops({30, 150, 180, 200});
    list.resize(600, 500);
    list.show();
    QApplication::processEvents();

    figure("fill a list with 30,000 lines and show it", 100, [&] {
        list.set_lines(lines);
        list.repaint();
    });
    std::vector<qint64> scattered;
    figure("select 5,000 scattered lines of it, then 5,000 others, and show them", 50, [&] {
        scattered.clear();
        // Starts at id 1 or, if the first line is selected, at 2. So the runs alternate between
        // ids 1, 7, 13 and 2, 8, 14, and each selects 5,000 lines that were not selected before.
        for (qint64 id = 1 + list.is_selected(0); id <= 30000; id += 6)
            scattered.push_back(id);
        list.select_ids(scattered);
        list.repaint();
    });
    figure("scroll it by 60 pages, each painted", 1000, [&] { // a frame each, at 60 a second
        for (int page = 0; page < 60; ++page) {
            list.verticalScrollBar()->setValue(page * list.verticalScrollBar()->maximum() / 60);
            list.repaint();
        }
    });
}
