// Print draws: the draws of many events are printed, or saved as pictures or texts
#pragma once

#include "pictures/draw_picture.h"
#include "pictures/picture_files.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"
#include "shell/shell.h"

#include <QCheckBox>
#include <QLabel>

class PrintSaveDraws : public FeatureWindow {
    Q_OBJECT

public:
    explicit PrintSaveDraws(QWidget *parent);

    void prepare() override { load_draws(); }

private:
    enum class AfterSaving { Deselect, KeepSelected };
    // Writes the event's draw into the folder; raises FileError.
    using SaveDraw = std::function<void(qint64 eid, const QString &folder, RunFileNames &names)>;

    void arrange();
    void load_draws();
    bool has_selection() const; // if not, the director has read so
    PictureOptions options() const;

    void print();
    void save_images();
    void save_text();
    void save(const QString &folder, const SaveDraw &save_draw, AfterSaving after, const QString &success);

    QLabel *count_, *event_at_work_;
    LineList *draws_;
    CommandMenu *actions_;
    QCheckBox *in_halves_, *with_countries_, *with_times_;
    TextBox *copies_;
};
