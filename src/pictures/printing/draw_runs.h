// Draws that are printed or saved one after the other, as a director has selected them in a list. What could
// not be done stays selected there.
#pragma once

#include "pictures/picture_files.h"
#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"

#include <QLabel>

struct ListedDraw {
    Records records;
    qint64 eid;
    QString text; // names it among the errors
};

struct DrawRun {
    std::vector<ListedDraw> draws;
    QLabel *at_work; // shows the id of the event whose turn it is
    std::function<void(size_t draw)> starts = [](size_t) {}, done = [](size_t) {};
};

// The lines have the ids of events of these records.
DrawRun run_over_selected(LineList *list, const Records &records, QLabel *at_work);

void print_draws(const DrawRun &run, const PictureOptions &options, TextBox &copies);

// Asks for the folder. When all is well, the director reads `available` and the folder's name.
void save_draw_images(QWidget *caller, const DrawRun &run, const PictureOptions &options,
                      const QString &available);

// Writes one draw into the folder; raises FileError.
using SaveDraw = std::function<void(const ListedDraw &draw, const QString &folder, RunFileNames &names)>;
void save_draws(QWidget *caller, const DrawRun &run, const QString &folder, const SaveDraw &save,
                const QString &success);
