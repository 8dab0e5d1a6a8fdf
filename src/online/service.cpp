#include "online/service.h"

#include "core/text.h"
#include "interchange/entries_layout.h"
#include "online/account_password.h"
#include "online/requests.h"
#include "platform/http.h"
#include "platform/text_files.h"
#include "platform/windows_1252.h"

#include <QFile>
#include <algorithm>
#include <stdexcept>

namespace {

// Which of the two comes first in the parameters that identify.
enum Order { SerialFirst, SequenceFirst };

// The names of a command's own parameters, where they stand among those that identify.
struct Command {
    const char *name;
    Order order;
    const char *before = "", *after_password = "", *at_end = "";
};
constexpr Command commands[] = {
    {"getrawevents", SerialFirst},
    {"set_state", SerialFirst, "tp"},
    {"getstateentrieswithdrawals", SerialFirst},
    {"clear_players_entries", SerialFirst},
    {"clear_events", SequenceFirst},
    {"uploadevents_append_execute_text", SerialFirst, "", "", "cnt data"},
    {"uploadevents_parse_execute_text", SerialFirst},
    {"getrawdata", SerialFirst},
    {"withdraw_vb", SequenceFirst, "", "pid pfname psname email"},
    {"vb_account_data_control_panel", SerialFirst},
    {"update_account_email", SerialFirst, "", "accountemail"},
    {"getipaddress_private", SerialFirst},
    {"user_feedback", SerialFirst, "feedback_type feedback_text"},
    {"changepassword", SerialFirst, "", "newpwd"},
    {"update_tournament", SerialFirst, "", "", "tournament dates currencycode"},
    {"update_text_field", SerialFirst, "field", "", "cnt data"},
    {"setmaxevents", SerialFirst, "", "maxevents scnti dcnti xcnti xdcnti"},
    {"get_maxevents_config", SequenceFirst},
    {"ccto_dosend_update", SequenceFirst, "", "ccto dosend"},
    {"ccto_dosend_get", SequenceFirst},
    {"getftpstrings", SerialFirst},
    {"vb_ftp_error", SerialFirst, "", "ftpserver ftpusername timeout"},
};

QStringList parameter_names(const QString &command)
{
    const auto found = std::find_if(std::begin(commands), std::end(commands),
                                    [&](const Command &each) { return command == each.name; });
    if (found == std::end(commands))
        throw std::logic_error("no service command " + command.toStdString());
    const QString identifying = found->order == SerialFirst ? "driveserial sequence custid password"
                                                            : "sequence driveserial custid password";
    return QStringList{found->before, identifying, found->after_password, "os app_id", found->at_end}
        .join(' ')
        .split(' ', Qt::SkipEmptyParts);
}

QString address_of(Program &program, const ServiceRequest &request)
{
    const auto value_of = [&](const QString &name) -> QString {
        for (const auto &[own_name, value] : request.parameters)
            if (name == own_name)
                return value;
        if (name == "driveserial")
            return program.installation_id;
        if (name == "sequence")
            return program.make_request_sequence();
        if (name == "custid")
            return request.account.custid;
        if (name == "password")
            return request.account.password;
        if (name == "os")
            return program.os;
        if (name == "app_id")
            return program.app_version;
        throw std::logic_error(request.command.toStdString() + " without " + name.toStdString());
    };
    Parameters parameters;
    for (const QString &name : parameter_names(request.command))
        parameters.emplace_back(name, value_of(name));
    return service_address(request.account.servlet, request.command, parameters);
}

// Far more bytes than any genuine reply has. One without an end would fill the memory, or the disk.
constexpr qint64 longest_text = 100'000, longest_file = 50'000'000;
struct TooLong {};

// Hands over the reply's bytes. Answers what went wrong, empty if nothing did. The address holds the
// password: no message may name it.
QString transfer(Program &program, const ServiceRequest &request, qint64 most_bytes,
                 const std::function<void(const QByteArray &)> &take, const Progress &progress)
{
    if (is_blank(request.account.password))
        return no_password_set;
    qint64 bytes = 0;
    const auto take_piece = [&](const QByteArray &piece) {
        bytes += piece.size();
        if (bytes > most_bytes)
            throw TooLong();
        take(piece);
        if (progress)
            progress(bytes);
    };
    try {
        const HttpEnd end = get_http(address_of(program, request).toUtf8(), take_piece);
        return end == HttpEnd::BrokenOff ? "an error occurred" : "";
    } catch (const TooLong &) {
        return "an error occurred";
    }
}

// With a line break after every 2048 characters, after the rest, and once more at the end. The file is marked
// where its readers would take the service's characters for others.
bool write_reply(const QString &reply, const QString &path)
{
    constexpr int piece_length = 2048;
    TextWriter file(path);
    for (qsizetype at = 0; at < reply.size(); at += piece_length)
        file.line(reply.mid(at, piece_length));
    file.line();
    return file.commit(Readers::OwnerAlone);
}

// Enough for marker and error word, in lower case.
QString read_ret_head(const QString &reply)
{
    constexpr int length = 100;
    return trim_blanks(strip_crlf(reply.left(2 * length)).left(length)).toLower();
}

} // namespace

ServiceAccount default_service_account(Program &program)
{
    const QString custid = program.config.text("app.custid");
    return {program.config.text("app.servlet"), custid, account_password(program.init_db, custid)};
}

ServiceAnswer ask_service(Program &program, const ServiceRequest &request, const Progress &progress)
{
    QByteArray reply;
    const auto take = [&](const QByteArray &piece) { reply += piece; };
    const QString failure = transfer(program, request, longest_text, take, progress);
    if (!failure.isEmpty())
        return {failure, {}};
    return check_reply(from_windows_1252(reply), request.account.servlet);
}

ServiceAnswer fetch_from_service(Program &program, const ServiceRequest &request, const QString &path,
                                 const Progress &progress)
{
    QFile::remove(path);
    QByteArray bytes;
    const auto take = [&](const QByteArray &piece) { bytes += piece; };
    const QString failure = transfer(program, request, longest_file, take, progress);
    if (!failure.isEmpty())
        return {failure, {}};
    const QString reply = from_windows_1252(bytes);
    if (!write_reply(reply, path))
        return {"an error occurred", {}};
    return check_reply(read_ret_head(reply), request.account.servlet);
}

QString service_address(const QString &servlet, const QString &idx, const Parameters &parameters)
{
    QString address = servlet + "?idx=" + idx;
    for (const auto &[name, value] : parameters)
        address += "&" + name + "=" + QString::fromLatin1(nearest_windows_1252(value).toPercentEncoding());
    return address;
}

ServiceAnswer check_reply(const QString &reply, const QString &servlet)
{
    const QString text = strip_crlf(trim_blanks(reply));
    if (text == "local error reading stream")
        return {text, {}};
    if (text.isEmpty())
        return {"webserver@ " + servlet + " not responding", {}};
    const std::optional<ServiceReply> fields = split_ret(text);
    if (!fields || fields->marker != service_marker)
        return {"servlet@ " + servlet + " not responding", {}};
    if (fields->error != "no_error")
        return {"server response: " + fields->error.left(longest_quote), {}};
    return {{}, fields->data};
}
