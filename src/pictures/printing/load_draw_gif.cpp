/*
 * Shows a saved picture of a draw and prints it as the kind that its pixel size points to. The
 * path given to init and the file button both end in show_picture, which keeps the file and
 * preselects the kind. print then takes the kept image and whatever kind the choice shows, so the
 * user can correct a wrong or missing match.
 */
#include "pictures/printing/load_draw_gif.h"

#include "core/file_names.h"
#include "core/text.h"
#include "pictures/printing/print_draws.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "platform/printer.h"

#include <QBoxLayout>

namespace {

// "ko16" and so on behind the entry for no kind.
QStringList kind_names()
{
    // This first entry shifts the kinds by one: picture_sizes()[0] stands at index 1. print takes
    // the shift back, so the order here must stay that of the table.
    QStringList names{"drawtype/size not recognized"};
    for (const PictureSize &size : picture_sizes())
        names << size.kind.name();
    return names;
}

} // namespace

LoadDrawGif::LoadDrawGif(QWidget *caller)
    : Dialog("load_draw_gif", "load draw gif", caller),
      copies_(new TextBox("Text1", 32767, this, Holds::Value)),
      kinds_(make_choice("Combo1", kind_names(), this)),
      picture_(new PictureArea(this))
{
    copies_->set_value("1");
    copies_->setFixedWidth(copies_->fontMetrics().averageCharWidth() * 10);
    // Nothing is chosen until a picture has been shown; print refuses -1 just as it refuses entry
    // 0.
    kinds_->setCurrentIndex(-1);

    auto *commands = new QHBoxLayout;
    commands->addWidget(make_button("Command1", "load draw gif...", this, [this] {
        if (const auto file = choose_picture_file(this))
            show_picture(*file);
    }));
    commands->addWidget(make_main_button("Command7", "print", this, [this] { print(); }));
    commands->addWidget(copies_);
    commands->addWidget(make_label("Label6", "copies", this));
    commands->addSpacing(10);
    commands->addWidget(kinds_);
    commands->addStretch();
    auto *content = new QVBoxLayout;
    content->addLayout(commands);
    content->addWidget(picture_, 1);
    lay_out(content, {make_button("Command3", "close", this, [this] { close(); })});
    resize(660, 520);
}

bool LoadDrawGif::init(const QString &path)
{
    load_gif_for_print(path);
    // In a new dialog file_ is still empty, so it has a value only if the path could be read.
    return file_.has_value();
}

void LoadDrawGif::load_gif_for_print(const QString &path)
{
    if (const auto file = read_picture_file(path))
        show_picture(*file);
}

void LoadDrawGif::show_picture(const PictureFile &file)
{
    file_ = file;
    picture_->show_picture(file.image);
    const auto kind = kind_of_size(file.image.size());
    // A picture of 361 by 118 pixels selects "ko2"; a size outside the table selects entry 0.
    kinds_->setCurrentIndex(kind ? kinds_->findText(kind->name()) : 0);
}

void LoadDrawGif::print()
{
    if (!file_ || is_blank(copies_->value()))
        return;
    const std::optional<int> copies = copies_in(*copies_);
    if (!copies)
        return;
    // What is printed is the image in memory, yet the file must still exist under its path.
    if (!file_exists(file_->path))
        return show_message("file not found: " + file_->path);
    if (kinds_->currentIndex() < 1)
        return show_message("must specify drawtype/size");
    // The check above keeps -1 and 0 away from the subtraction, so the index cannot fall below the
    // table.
    const DrawKind kind = picture_sizes()[static_cast<size_t>(kinds_->currentIndex() - 1)].kind;
    print_or_say_so([&] { print_picture_as(kind, painting(file_->image), *copies); });
}
