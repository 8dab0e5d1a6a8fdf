// print configuration: where on the paper the pictures of each kind of draw go, tried with a real one
#pragma once

#include "pictures/printing/page_preview.h"
#include "pictures/printing/picture_controls.h"
#include "pictures/printing/placement_boxes.h"
#include "pictures/printing/print_draws.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "shell/dialog.h"

#include <QLabel>
#include <QTabWidget>

class PrintSetupNew : public Dialog {
    Q_OBJECT

public:
    explicit PrintSetupNew(QWidget *caller);

private:
    enum Tab { Sources, Configurations, SizeImage };
    enum class Placing { Apply, Leave };

    QWidget *make_sources();
    QWidget *make_configurations();
    QWidget *make_size_image();
    QLayout *make_settings();
    void fill_menu();

    void choose_draw();
    void load_gif(const PictureFile &file);
    void show_picture(const QImage &image, const PaintPicture &paint);
    void clear_picture();
    void print();

    void choose_kind();
    void turn_to_configurations();
    void list_configurations();
    void choose_default(); // or the first one
    void load_chosen(Placing placing);
    void expand_to_fit(QPageLayout::Orientation orientation);

    std::optional<Placement> checked_placement(); // none: the director has read what is wrong
    void refuse_name(const QString &refusal);
    std::optional<Placement> checked_configuration();
    void save();
    void save_as();
    void set_as_default();
    void delete_chosen();
    bool has_chosen_line() const; // if not, the director has read so

    QTabWidget *tabs_;
    LineList *draws_, *kinds_, *configurations_ = nullptr;
    QLabel *drawsize_, *drawtype_, *orientation_, *name_shown_, *cannot_edit_;
    PlacementBoxes *percentages_;
    TextBox *name_;
    QPushButton *save_, *save_as_, *apply_;
    PicturePlacer *placer_;
    CommandMenu *actions_;

    DrawKind kind_;
    PaintPicture picture_; // the last one shown, which is printed even when the preview is empty again
};
