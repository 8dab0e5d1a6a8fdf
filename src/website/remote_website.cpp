#include "website/remote_website.h"

#include "core/text.h"

#include <QRegularExpression>

// Other files in the folder are the server's or the director's own.
static bool file_ok(const QString &name)
{
    const QString text = trim_blanks(name);
    // These are the program's own, even where an event's name in them has a dot.
    static const QRegularExpression page("^(draw_.*\\.gif|(textdraw|file)_.*\\.htm)$",
                                         QRegularExpression::CaseInsensitiveOption);
    if (page.match(text).hasMatch())
        return true;
    const qsizetype dot = text.indexOf('.');
    const qsizetype length_after = text.size() - dot - 1;
    return dot > 0 && length_after >= 1 && length_after <= 3;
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
        for (qsizetype pos = 0; pos < names->size(); ++pos)
            if (file_ok(names->at(pos)))
                program.init_db.insert("acct_remote_website",
                                       {{"custid", custid}, {"pos", pos}, {"fn", names->at(pos)}});
    });
    return true;
}
