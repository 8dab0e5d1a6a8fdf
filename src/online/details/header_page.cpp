/*
 * Edits the tournament's name and currency code and shows its dates. Saving checks the typed boxes
 * and hands everything to save_header(); uploading saves first and then sends the same boxes. The
 * dates take another way: set_dates() runs a command of the shell and fetches the result from
 * Program.
 */
#include "online/details/header_page.h"

#include "core/box_checks.h"
#include "online/check_account.h"
#include "online/text_upload.h"
#include "online/wait_for_service.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "shell/windows.h"

HeaderPage::HeaderPage()
    : name_(new TextBox("tname", 50, this, Holds::Name)),
      dates_(new TextBox("dates", 50, this)),
      currency_(new TextBox("currencycode", 3, this))
{
    const TournamentHeader stored = read_header(program().db);
    name_->set_value(stored.tournament);
    dates_->set_value(stored.dates);
    // Dates change through set_dates() alone, so texts() leaves them out and new ones don't count
    // as typed work.
    dates_->setReadOnly(true);
    currency_->set_value(stored.currencycode);
    currency_->setMaximumWidth(80);

    auto *rows = new QVBoxLayout(this);
    rows->addWidget(new QLabel("tournament name"));
    rows->addWidget(name_);
    rows->addWidget(new QLabel("dates"));
    auto *dates = new QHBoxLayout;
    dates->addWidget(dates_);
    QPushButton *set_dates_button = make_button("Command12", "set dates...", this, [this] { set_dates(); });
    set_dates_button->setFocusPolicy(Qt::ClickFocus); // for the mouse: the menu has it, too
    dates->addWidget(set_dates_button);
    rows->addLayout(dates);
    rows->addWidget(new QLabel("currency code"));
    rows->addWidget(currency_);
    rows->addStretch();
    rows->addLayout(
        row_of({make_main_button("Command1", "save locally", this, [this] { emit save_wanted(); }),
                make_button("Command2", "upload", this, [this] { upload(); })}));
    note_stored();
}

TournamentHeader HeaderPage::typed() const
{
    return {name_->value(), dates_->value(), currency_->value()};
}

QString HeaderPage::name_and_dates() const
{
    // Takes what the boxes show, saved or not. The last line ends with a break as well, so that
    // TextPage, which adds one more, leaves an empty line above the older text.
    return "tournament name: " + name_->value() + "\r\ndates: " + dates_->value() + "\r\n";
}

bool HeaderPage::store()
{
    // Both boxes are checked before anything is written, the currency only once the name has
    // passed.
    if (!validate_chars(CharClass::SystemDisallow, *name_) ||
        !validate_chars(CharClass::SystemDisallow, *currency_))
        return false;
    save_header(program(), typed());
    return true;
}

void HeaderPage::upload()
{
    // The account comes first: without usable settings nothing is saved either.
    if (!check_account_settings() || !save())
        return;
    if (wait_for_service([this] { return upload_header(program(), typed()); }))
        tell_uploaded(lost_characters(name_->value() + dates_->value() + currency_->value()));
}

void HeaderPage::set_dates()
{
    shell().run_command(CommandId::Days);
    // save_header() writes the dates box along with the rest, so a box left with the old dates
    // would put them back at the next save.
    dates_->set_value(program().tournament_dates);
}
