/*
 * Shows the list of drawn events above the boxes that shape a draw, with two buttons that preview
 * a draw as a picture or as text. Both previews take the first chosen event and ask site_content
 * for the options at the click. The list is lent out through events(), so that the tab can load it
 * and read the choice for the whole website.
 */
#include "website/website_draws.h"

#include "core/program.h"
#include "events/event_rules.h"
#include "pictures/picture_files.h"
#include "pictures/printing/load_draw_gif.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"
#include "website/draw_pages.h"
#include "website/report_panel.h"

using enum WebsiteBox;

WebsiteDraws::WebsiteDraws(const WebsiteBoxes &boxes, QWidget *parent)
    : QWidget(parent),
      events_(new OfferedLines({"List1_0", "Label24", "Label23", "events",
                                [] { return drawn_events(program().db); },
                                [](const Line &line) { return QString::number(line.id); }},
                               this))
{
    // Adding the boxes to this layout makes them children of the panel, whatever parent they were
    // made with.
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(events_, 1);
    rows->addLayout(row_of({boxes[DrawTimes], boxes[DrawCountries]}));
    rows->addWidget(boxes[NextRoundPointers]);
    rows->addWidget(boxes[TextDraws]);
    rows->addLayout(row_of({make_button("Command7", "view", this, [this] { view_picture(); }),
                            make_button("Command6", "text", this, [this] { view_text(); })}));
}

void WebsiteDraws::view_picture()
{
    const std::vector<qint64> events = events_->chosen_ids();
    if (events.empty())
        return show_message("select draw");
    // Declared outside the block, which ends the busy pointer before a message or the dialog
    // appears.
    QStringList pictures;
    {
        const BusyPointer busy;
        // Must come before the pictures are saved, as they go into this same folder.
        program().empty_working_folder();
        pictures = save_draw_pictures(program().db, events.front(), site_picture_options(site_content()),
                                      program().working_path);
    }
    if (pictures.isEmpty())
        return show_message("no match records");
    show_dialog<LoadDrawGif>(pictures.front());
}

void WebsiteDraws::view_text()
{
    const std::vector<qint64> events = events_->chosen_ids();
    if (events.empty())
        return show_message("select draw");
    // If the event can't be read, the title ends after its colon.
    const auto event = read_event(program().db, events.front());
    view_lines(this, draw_text(program().db, events.front(), site_text_options(site_content())),
               "text draw:" + (event ? event->eventname : QString()), "textdraw.txt");
}
