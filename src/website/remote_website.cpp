/*
 * Keeps the list of the published files in the table acct_remote_website, a set of rows for each
 * custid. list_again replaces the account's rows with what the server lists, and remote_website
 * reads them back in the order of pos, without asking the server.
 */
#include "website/remote_website.h"

#include "core/text.h"

#include <QRegularExpression>

// Others in the folder are the server's, as its "index.html" is.
static bool is_website_file(const QString &name)
{
    // Takes names that don't begin with a dot and end in an extension of one to four characters:
    // "index.htm" passes, while "index.html" in any case, ".htaccess" and "readme" don't.
    static const QRegularExpression website_file(R"(^(?!index\.html$)[^.].*\.[^.]{1,4}$)",
                                                 QRegularExpression::CaseInsensitiveOption);
    return website_file.match(trim_blanks(name)).hasMatch();
}

QStringList remote_website(Program &program)
{
    const auto files = program.init_db.rows("select fn from acct_remote_website where custid=? order by pos",
                                            {program.config.text("app.custid")},
                                            [](const Row &row) { return row.text("fn"); });
    return {files.begin(), files.end()};
}

bool list_again(Program &program, FtpSession &session)
{
    const std::optional<QStringList> names = session.list();
    if (!names)
        return false;
    const QString custid = program.config.text("app.custid");
    program.init_db.transaction([&] {
        program.init_db.run("delete from acct_remote_website where custid=?", {custid});
        // pos is the place in the server's listing, so names passed over leave gaps: of ".",
        // "a.htm" and "b.htm" the last two get 1 and 2. Only the order counts.
        for (qsizetype pos = 0; pos < names->size(); ++pos)
            if (is_website_file(names->at(pos)))
                program.init_db.insert("acct_remote_website",
                                       {{"custid", custid}, {"pos", pos}, {"fn", names->at(pos)}});
    });
    return true;
}
