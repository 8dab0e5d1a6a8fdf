/*
 * Carries the texts for players between their database columns and the service, and makes a first
 * draft for them. columns_of() gives the one or two columns of a text, and reading and saving both
 * follow its order, so a page is tied to its column by position alone. For the service,
 * upload_form() joins the pages into one text with "<br>" for line ends. data_template() fills in
 * the stored venue.
 */
#include "online/details/public_texts.h"

#include "core/text.h"
#include "online/details/header.h"
#include "online/text_upload.h"

#include <QRegularExpression>

static QStringList columns_of(const PublicText &text)
{
    QStringList columns = {text.field};
    if (text.second_page)
        columns += text.second_page;
    return columns;
}

QStringList read_pages(Database &db, const PublicText &text)
{
    // A column name can't be bound as a parameter, so it becomes part of the statement; PublicText
    // must therefore hold fixed names and nothing typed.
    const QString columns = columns_of(text).join(", ");
    return db
        .row("select " + columns + " from tournament where idx=1", {},
             [](const Row &row) { return row.texts(); })
        .value_or(QStringList());
}

void save_pages(Database &db, const PublicText &text, const QStringList &pages)
{
    const QStringList columns = columns_of(text);
    Fields fields;
    // There must be a page for each column. Extra pages would be ignored.
    for (qsizetype page = 0; page < columns.size(); ++page)
        fields.push_back({columns[page], trim_blanks(pages[page])});
    db.update("tournament", fields, "idx=1");
}

ServiceAnswer upload_pages(Program &program, const PublicText &text, const QStringList &pages)
{
    return {upload_text(program, "update_text_field", {{"field", text.field}}, upload_form(pages)), {}};
}

// The service counts on escaped quotes.
QString upload_form(const QStringList &pages)
{
    static const QRegularExpression line_end("\r\n?"), escaped(R"((["'\\]))"),
        left_out("[" + QString(left_out_of_texts) + "]");
    QString form;
    // Each page gets a line end of its own, so the second starts on a new line: "a" and "b" become
    // "a<br>b<br>".
    for (const QString &page : pages)
        form += QString(trim_blanks(page) + "\r\n").replace(line_end, "<br>");
    // In the replacement, the first backslash stands for itself and \1 for the character found, so
    // it's becomes it\'s. The characters left out are removed from the joined text, and "<br>"
    // contains none of them.
    return form.replace(escaped, R"(\\1)").remove(left_out);
}

QString data_template(Database &db, Letters letters)
{
    const Venue stored = read_venue(db);
    const QStringList lines = {"official website url:",
                               "venue:" + stored.venue,
                               "venue address:" + stored.address,
                               "director:",
                               "cheques payable to:",
                               "entries close:",
                               "withdrawal deadline:",
                               "prize money:",
                               "fax:",
                               "phone:",
                               "email:",
                               "surface:" + stored.surface,
                               "draws posted:",
                               "mobile/cellphone:",
                               "official ball:",
                               "sponsor:",
                               "country:" + stored.country};
    const QString text = lines.join("\r\n") + "\r\n";
    // Capitals change the stored values along with the labels: "venue:Main Hall" becomes
    // "VENUE:MAIN HALL".
    return letters == Letters::Capitals ? text.toUpper() : text;
}
