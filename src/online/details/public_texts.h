// What players read about the tournament on the online service, and how the director begins to write it.
#pragma once

#include "online/service.h"

// The service and the tournament know a text by the same name. The details have a second page, which the
// service gets as the end of the first.
struct PublicText {
    const char *field, *second_page = nullptr;
};
constexpr PublicText tournament_details{"tdetails", "tdetails2"}, entry_instructions{"entryinstructions"},
    payment_instructions{"paymentinstructions"}, message_to_players{"messagetoplayers"},
    conditions_of_entry{"conditions"};

QStringList read_pages(Database &db, const PublicText &text);
void save_pages(Database &db, const PublicText &text, const QStringList &pages);

ServiceAnswer upload_pages(Program &program, const PublicText &text, const QStringList &pages);
QString upload_form(const QStringList &pages);
constexpr auto left_out_of_texts = "&%#"; // the service counts on texts without them

// Labels to be filled in, some of them with what is stored.
enum class Letters { AsTheyAre, Capitals };
QString data_template(Database &db, Letters letters);
