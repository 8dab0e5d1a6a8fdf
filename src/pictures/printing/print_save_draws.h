// Print draws: the draws of many events are printed, or saved as pictures or texts
#pragma once

#include "pictures/printing/draw_runs.h"
#include "platform/controls/command_menu.h"
#include "shell/shell.h"

#include <QCheckBox>

class PrintSaveDraws : public FeatureWindow {
    Q_OBJECT

public:
    explicit PrintSaveDraws(QWidget *parent);

    void prepare() override { load_draws(); }

private:
    void arrange();
    void load_draws();
    bool has_selection() const; // if not, the director has read so
    PictureOptions options() const;
    DrawRun selected_draws() const;

    void print();
    void save_images();
    void save_text();

    QLabel *count_, *event_at_work_;
    LineList *draws_;
    CommandMenu *actions_;
    QCheckBox *in_halves_, *with_countries_, *with_times_;
    TextBox *copies_;
};
