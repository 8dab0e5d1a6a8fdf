/*
 * Builds the HTML page that one account shows for a query. page() checks the names of the
 * parameters, writes the heading from the account's entries file and leaves the rest to content(),
 * which picks the body by idx: an uploaded text, a list from the entries file, a state, or links
 * to the pages. The service asks is_page() before it calls page(), which prints idx as it comes
 * and relies on it being one of the known names.
 */
#include "core/text.h"
#include "service/online_account.h"

#include <QRegularExpression>

namespace stand_in {

namespace {

// From the idx of a page to the key of its text in the account.
const QMap<QString, QString> text_pages = {{"get_tdetails", "tdetails"},
                                           {"get_entryinstructions", "entryinstructions"},
                                           {"get_paymentinstructions", "paymentinstructions"},
                                           {"get_messagetoplayers", "messagetoplayers"},
                                           {"get_conditions", "conditions"}};
const QStringList other_pages = {"links",   "get_event_entries",   "players", "enter1_enterpage",
                                 "entries", "withdraw1_login_page"};

QString list(const QStringList &lines)
{
    QString html = "<ul>";
    for (const QString &line : lines)
        html += "<li>" + line.toHtmlEscaped() + "</li>";
    return html + "</ul>";
}

// As the director typed it: uploaded texts have escaped quotes and backslashes, and "<br>" for line breaks.
QString uploaded_text(QString text)
{
    // Matches don't overlap, so two backslashes in a row give one, and a backslash before a quote
    // gives the quote.
    static const QRegularExpression escaped(R"(\\(.))");
    // Escaping for HTML has to come before the last step, which turns back the line breaks alone:
    // other markup in the text shows as typed.
    return text.replace(escaped, "\\1").toHtmlEscaped().replace("&lt;br&gt;", "<br>");
}

// value() gives an empty string for a field that a short row lacks.
QStringList players(const EntriesFile &file)
{
    QStringList names;
    for (const QStringList &player : file.players)
        names += trim_blanks(player.value(3) + " " + player.value(4));
    return names;
}

QStringList events(const EntriesFile &file)
{
    QStringList names;
    for (const QStringList &event : file.events)
        names += event.value(1);
    return names;
}

// Of one event, or of all for an empty name.
QStringList entries(const EntriesFile &file, const QString &event_name)
{
    QStringList lines;
    for (const QStringList &event : file.events)
        for (const QStringList &entry : file.entries) {
            // Field 1 of an entry refers to field 0 of its event.
            if (entry.value(1) != event[0] || (!event_name.isEmpty() && event_name != event[1]))
                continue;
            // Field 2 of a player refers to the entry, so an entry shared by two players gives two
            // lines, and one without players gives none.
            for (const QStringList &player : file.players)
                if (player.value(2) == entry[0])
                    lines += event[1] + ": " + trim_blanks(player[3] + " " + player[4]) + " " +
                             trim_blanks(entry.value(2) + " " + entry.value(3));
        }
    return lines;
}

QString content(const OnlineAccount &account, const Query &query)
{
    if (text_pages.contains(query.idx))
        return uploaded_text(account.texts[text_pages[query.idx]]);
    if (query.idx == "players")
        return list(players(account.file));
    if (query.idx == "entries")
        return list(entries(account.file, {}));
    if (query.idx == "get_event_entries")
        return list(entries(account.file, text_after_paren(query.value("event"))));
    if (query.idx == "enter1_enterpage")
        return "entries are " + account.entries_state + list(events(account.file));
    if (query.idx == "withdraw1_login_page")
        return "withdrawals are " + account.withdrawals_state;
    // Once is_page() has let idx through, only "links" gets this far.
    QString links;
    for (const QString &idx : other_pages + text_pages.keys())
        links += "<p><a href=\"?idx=" + idx + "&amp;custid=" + account.handle + "\">" + idx + "</a></p>";
    return links;
}

} // namespace

bool is_page(const QString &idx)
{
    return text_pages.contains(idx) || other_pages.contains(idx);
}

QString page(const OnlineAccount &account, const Query &query)
{
    // A copy, so that the message below can still list "sequence" if it was sent.
    QStringList names = query.names;
    if (names.first() == "sequence")
        names.removeFirst();
    // The joined names are compared as a whole, so the order of the parameters counts too.
    const bool of_event = query.idx == "get_event_entries" &&
                          (names.join(' ') == "custid event" || names.join(' ') == "custid event os app_id");
    if (!of_event && names != QStringList{"custid"})
        throw Fault("wrong parameters: " + query.names.join(' '));
    const QString title = account.file.tournament.toHtmlEscaped();
    return "<!doctype html><title>" + title + "</title><h1>" + title + "</h1><p>" +
           account.dates.toHtmlEscaped() + " " + account.currency.toHtmlEscaped() + "</p><h2>" + query.idx +
           "</h2>" + content(account, query);
}

} // namespace stand_in
