#include "platform/ftp.h"

#include <QFile>
#include <QRegularExpression>
#include <QUrl>
#include <algorithm>
#include <curl/curl.h>

namespace {

constexpr long complete = 226, goodbye = 421, refused = 550; // replies

bool has_control_character(const QString &name)
{
    return std::any_of(name.begin(), name.end(),
                       [](QChar c) { return c.unicode() < 0x20 || c.unicode() == 0x7f; });
}

// After one of these an address goes on with something else, such as another user or folder.
bool is_server(const QString &text)
{
    static const QRegularExpression end_of_server("[/?#@]");
    return !text.contains(end_of_server);
}

size_t take_list(char *bytes, size_t, size_t count, void *list)
{
    static_cast<QByteArray *>(list)->append(bytes, static_cast<qsizetype>(count));
    return count;
}

size_t read_file(char *buffer, size_t, size_t size, void *file)
{
    const qint64 count = static_cast<QFile *>(file)->read(buffer, static_cast<qint64>(size));
    return count < 0 ? CURL_READFUNC_ABORT : static_cast<size_t>(count);
}

void close_connections(void *connections)
{
    curl_multi_cleanup(connections);
}

// Some servers put the folder before each name.
QStringList names_in(const QByteArray &list)
{
    QStringList names;
    for (QByteArray line : list.split('\n')) {
        if (line.endsWith('\r'))
            line.chop(1);
        const QString name = QString::fromUtf8(line.sliced(line.lastIndexOf('/') + 1));
        if (!name.isEmpty() && !has_control_character(name))
            names += name;
    }
    return names;
}

// Beside files a long list has lines such as "total 8", "drwxr-xr-x 2 …" and "03-05-24  09:07AM  <DIR> …".
bool has_file(const QByteArray &long_list)
{
    static const QRegularExpression no_file("^(total |d|[^ ]+ +[^ ]+ +<DIR> )");
    const QStringList lines = QString::fromUtf8(long_list).split('\n');
    return std::any_of(lines.begin(), lines.end(), [](const QString &line) {
        return !line.trimmed().isEmpty() && !line.contains(no_file);
    });
}

} // namespace

FtpSession::FtpSession(const HttpLimits &limits)
    : connections_(curl_multi_init(), close_connections),
      curl_(curl_easy_init(), curl_easy_cleanup),
      limits_(limits)
{
    if (!connections_ || !curl_)
        throw std::bad_alloc();
}

// The password is handed over beside the address, which may turn up in messages.
void FtpSession::prepare(Place place, const QString &file)
{
    QByteArray address = "ftp://" + server_ + "/";
    if (place == Place::Folder)
        address += folder_ + "/" + QUrl::toPercentEncoding(file);
    CURL *curl = curl_.get();
    curl_easy_reset(curl);
    curl_easy_setopt(curl, CURLOPT_URL, address.constData());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "ftp");
    curl_easy_setopt(curl, CURLOPT_USERNAME, user_.constData());
    curl_easy_setopt(curl, CURLOPT_PASSWORD, password_.constData());
    curl_easy_setopt(curl, CURLOPT_PROXY, "");
    curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT, static_cast<long>(limits_.to_connect.count()));
    curl_easy_setopt(curl, CURLOPT_SERVER_RESPONSE_TIMEOUT, static_cast<long>(limits_.of_silence.count()));
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L); // bytes a second
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, static_cast<long>(limits_.of_silence.count()));
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
}

int FtpSession::transfer()
{
    const int result = transfer_once();
    long new_connections = 0;
    curl_easy_getinfo(curl_.get(), CURLINFO_NUM_CONNECTS, &new_connections);
    // Without a new one, not even for data, nothing had begun: the old one has ended meanwhile.
    const bool ended = reply() == goodbye || result == CURLE_SEND_ERROR || result == CURLE_RECV_ERROR;
    return ended && new_connections == 0 ? transfer_once() : result;
}

long FtpSession::reply() const
{
    long code = 0;
    curl_easy_getinfo(curl_.get(), CURLINFO_RESPONSE_CODE, &code);
    return code;
}

// As curl_easy_perform, which may sleep for a second before it opens the connection for a file's bytes: here
// sleeps are short after each sign of life.
int FtpSession::transfer_once()
{
    constexpr int longest_sleep_ms = 500;
    curl_multi_add_handle(connections_.get(), curl_.get());
    int running = 1, sleep_ms = 0;
    while (curl_multi_perform(connections_.get(), &running) == CURLM_OK && running) {
        int signs_of_life = 0;
        curl_multi_poll(connections_.get(), nullptr, 0, sleep_ms, &signs_of_life);
        sleep_ms = signs_of_life ? 0 : std::min(2 * sleep_ms + 1, longest_sleep_ms);
    }
    int left = 0;
    const CURLMsg *end = curl_multi_info_read(connections_.get(), &left);
    const int result = end ? end->data.result : CURLE_FAILED_INIT;
    curl_multi_remove_handle(connections_.get(), curl_.get());
    return result;
}

// An empty one only goes to the place.
int FtpSession::run_command(Place place, const QString &command)
{
    prepare(place);
    const std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)> commands(
        command.isEmpty() ? nullptr : curl_slist_append(nullptr, command.toUtf8().constData()),
        curl_slist_free_all);
    curl_easy_setopt(curl_.get(), CURLOPT_NOBODY, 1L);
    curl_easy_setopt(curl_.get(), CURLOPT_PREQUOTE, commands.get());
    return transfer();
}

FtpLogin FtpSession::log_in(const QString &server, const QString &user, const QString &password)
{
    if (!is_server(server))
        return FtpLogin::Failed;
    server_ = server.toUtf8();
    user_ = user.toUtf8();
    password_ = password.toUtf8();
    const int result = run_command(Place::Start, {});
    if (result == CURLE_OPERATION_TIMEDOUT && reply() != goodbye) // which a busy server says at once
        return FtpLogin::TimedOut;
    return result == CURLE_OK ? FtpLogin::Done : FtpLogin::Failed;
}

FtpFolder FtpSession::enter(const QString &folder)
{
    if (has_control_character(folder))
        return FtpFolder::NotEntered;
    folder_ = QUrl::toPercentEncoding(folder);
    const int result = run_command(Place::Folder, {});
    if (result == CURLE_OK)
        return FtpFolder::Entered;
    if (result != CURLE_REMOTE_ACCESS_DENIED)
        return FtpFolder::NotEntered;
    if (run_command(Place::Start, "MKD " + folder) != CURLE_OK)
        return FtpFolder::NotCreated;
    return run_command(Place::Folder, {}) == CURLE_OK ? FtpFolder::Entered : FtpFolder::NotEntered;
}

std::optional<QByteArray> FtpSession::read_list(ListForm form)
{
    QByteArray list;
    prepare(Place::Folder);
    curl_easy_setopt(curl_.get(), CURLOPT_DIRLISTONLY, form == ListForm::Names ? 1L : 0L);
    curl_easy_setopt(curl_.get(), CURLOPT_WRITEFUNCTION, take_list);
    curl_easy_setopt(curl_.get(), CURLOPT_WRITEDATA, &list);
    const int result = transfer();
    const bool nothing_sent = result == CURLE_FTP_COULDNT_RETR_FILE && reply() == complete;
    if (result != CURLE_OK && !nothing_sent)
        return {};
    return list;
}

std::optional<QStringList> FtpSession::list()
{
    if (const std::optional<QByteArray> names = read_list(ListForm::Names))
        return names_in(*names);
    // Some servers refuse the names of an empty folder, but not its long list. Others let nobody list it.
    if (reply() != refused)
        return {};
    const std::optional<QByteArray> long_list = read_list(ListForm::Long);
    return long_list && !has_file(*long_list) ? std::optional(QStringList()) : std::nullopt;
}

bool FtpSession::remove(const QString &file)
{
    // With "*" a refusal is no error, after which the connection would be closed.
    return has_control_character(file) || run_command(Place::Folder, "*DELE " + file) == CURLE_OK;
}

bool FtpSession::store(const QString &local_path, const QString &file)
{
    QFile local(local_path);
    if (has_control_character(file) || !local.open(QFile::ReadOnly))
        return false;
    prepare(Place::Folder, file);
    curl_easy_setopt(curl_.get(), CURLOPT_UPLOAD, 1L);
    curl_easy_setopt(curl_.get(), CURLOPT_READFUNCTION, read_file);
    curl_easy_setopt(curl_.get(), CURLOPT_READDATA, &local);
    curl_easy_setopt(curl_.get(), CURLOPT_INFILESIZE_LARGE, static_cast<curl_off_t>(local.size()));
    return transfer() == CURLE_OK;
}
