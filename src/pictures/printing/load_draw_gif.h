// load draw gif: a saved picture of a draw is looked at and printed
#pragma once

#include "pictures/printing/picture_area.h"
#include "pictures/printing/picture_controls.h"
#include "shell/dialog.h"

#include <QComboBox>

class LoadDrawGif : public Dialog {
    Q_OBJECT

public:
    explicit LoadDrawGif(QWidget *caller);
    using Dialog::init;
    bool init(const QString &path); // with this picture; false: it can't be read

    void load_gif_for_print(const QString &path);

private:
    void show_picture(const PictureFile &file);
    void print();

    TextBox *copies_;
    QComboBox *kinds_;
    PictureArea *picture_;
    std::optional<PictureFile> file_;
};
