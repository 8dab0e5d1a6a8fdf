#include "website/remote_website.h"

#include "core/text.h"

#include <QRegularExpression>
#include <algorithm>

static bool is_own_page(const QString &name)
{
    static const QRegularExpression page(
        "^((index|leftindex|topindex|entries|players|(textdraw|file)_.*)\\.htm|draw_.*\\.gif|.+\\.vm4)$",
        QRegularExpression::CaseInsensitiveOption);
    return page.match(trim_blanks(name)).hasMatch();
}

// Other files in the folder are the server's.
static bool file_ok(const QString &name)
{
    const QString text = trim_blanks(name);
    if (is_own_page(text)) // even where an event's name in it has a dot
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

QStringList own_pages(const QStringList &files)
{
    QStringList own;
    std::ranges::copy_if(files, std::back_inserter(own), is_own_page);
    return own;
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
