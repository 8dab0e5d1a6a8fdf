/*
 * Shows one draw as a picture and remembers it, so that the buttons can hand it to the draws panel
 * for printing or saving. Without a remembered draw they answer with a message.
 */
#include "archive/draw_on_show.h"

#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"

#include <QBoxLayout>

DrawOnShow::DrawOnShow(const Names &names, DrawsPanel *draws, QWidget *parent)
    : QWidget(parent), draws_(draws), picture_(new PictureArea(this))
{
    auto *commands = new QHBoxLayout;
    commands->addWidget(make_button(names.print_button, "print", this, [this] {
        draw_ ? draws_->print(*draw_) : show_message("no image to print");
    }));
    // The text is copied into the handler, since names may be gone when the button is pressed.
    commands->addWidget(make_button("Command8", "save image...", this, [this, text = names.nothing_to_save] {
        draw_ ? draws_->save_image(*draw_) : show_message(text);
    }));
    commands->addStretch();
    auto *content = new QVBoxLayout(this);
    content->addWidget(picture_, 1);
    content->addLayout(commands);
}

bool DrawOnShow::view(const ListedDraw &draw, bool with_countries)
{
    std::vector<DrawPicture> pictures;
    {
        const BusyPointer busy;
        // Asks for the draw unsplit and shows the first picture. Printing goes through the panel,
        // whose own check boxes apply there.
        pictures = make_draw_pictures(draw.records, draw.eid, results_picture_options(with_countries, false));
        if (!pictures.empty())
            picture_->show_picture(pictures.front().image());
    }
    // Outside the block, so the busy pointer has ended before the message. The earlier picture and
    // draw both stay.
    if (pictures.empty()) {
        show_message("no match records");
        return false;
    }
    draw_.emplace(draw);
    return true;
}

void DrawOnShow::clear()
{
    // Empties draw_ as well, or the buttons would still print a draw that is no longer to be seen.
    forget();
    picture_->clear_picture();
}
