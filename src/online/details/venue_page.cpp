/*
 * Edits where the tournament is played. The constructor fills the boxes from the database, and
 * store() checks them and writes them back; this page sends nothing to the service. The data
 * template reads the stored venue, so changes appear in it only after a save.
 */
#include "online/details/venue_page.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "online/details/header.h"
#include "platform/controls/make.h"

#include <QBoxLayout>

VenuePage::VenuePage()
    : venue_(new TextArea("Text8", 255, this)),
      address_(new TextArea("Text9", 255, this)),
      country_(make_choice("Combo1", country_lines(program().init_db), this)),
      surface_(new TextBox("Text10", 50, this))
{
    for (TextArea *area : {venue_, address_})
        area->setLineWrapMode(QPlainTextEdit::NoWrap);
    const Venue stored = read_venue(program().db);
    venue_->set_value(stored.venue);
    address_->set_value(stored.address);
    surface_->set_value(stored.surface);
    // One that the list lacks would be lost with the next save.
    if (country_->findText(stored.country) < 0)
        country_->addItem(stored.country);
    // The text is in the list by now, if need be as an extra entry. The search is exact, including
    // case, and an empty country finds the empty first line.
    country_->setCurrentText(stored.country);

    auto *rows = new QVBoxLayout(this);
    rows->addWidget(new QLabel("venue"));
    rows->addWidget(venue_);
    rows->addWidget(new QLabel("address"));
    rows->addWidget(address_);
    rows->addWidget(new QLabel("country"));
    rows->addWidget(country_, 0, Qt::AlignLeft);
    rows->addWidget(new QLabel("surface"));
    rows->addWidget(surface_);
    rows->addWidget(make_main_button("Command8", "save locally", this, [this] { emit save_wanted(); }), 0,
                    Qt::AlignLeft);
    note_stored();
}

bool VenuePage::store()
{
    // The element type is spelled out because the boxes are of different classes. The first
    // refusal ends the check with nothing written; the country is chosen, not typed, and isn't
    // checked.
    for (TextField *box : std::initializer_list<TextField *>{venue_, address_, surface_})
        if (!validate_chars(CharClass::SystemDisallow, *box))
            return false;
    save_venue(program().db,
               {venue_->value(), address_->value(), country_->currentText(), surface_->value()});
    return true;
}
