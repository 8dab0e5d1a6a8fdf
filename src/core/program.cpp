/*
 * Runs the life of the program: it makes the folders, opens the settings and browse databases,
 * then opens, copies and closes one tournament at a time. prepare_folders must come before
 * open_program_databases, which expects the files made there, and the settings must be loaded
 * before a tournament is opened, since opening reads and notes some. current_db_path says whether
 * a tournament is open; it is set once opening has succeeded and cleared by forget_tournament.
 * Data that windows keep is reached through the signals of changes.
 */
#include "core/program.h"

#include "core/dates.h"
#include "core/match_states.h"
#include "core/order_of_play.h"
#include "core/schema.h"
#include "core/shipped_settings.h"
#include "platform/clock.h"
#include "platform/files.h"
#include "platform/random.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>
#include <algorithm>

namespace {

// A folder needs the execute right too, or its owner can't enter it.
constexpr auto owner_only = QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner;

#if defined(Q_OS_WIN)
constexpr auto this_system = "windows";
#elif defined(Q_OS_MACOS)
constexpr auto this_system = "mac";
#else
constexpr auto this_system = "linux";
#endif

void make_folder(const QString &path)
{
    // A folder that is already there keeps the permissions it has.
    if (QFileInfo(path).isDir())
        return;
    if (!QDir().mkpath(path) || !QFile::setPermissions(path, owner_only))
        throw FileError("cannot make the folder " + path);
}

// The identity stays the same as long as the installation lives.
QString identity_kept_in(const QString &path)
{
    // A file that holds anything but sixteen lower-case hex digits counts as missing: a new
    // identity is made and written over it.
    static const QRegularExpression identity("^[0-9a-f]{16}$");
    QFile kept(path);
    if (kept.open(QFile::ReadOnly)) {
        const QString id = QString::fromLatin1(kept.readAll()).trimmed();
        if (identity.match(id).hasMatch())
            return id;
    }
    QString id;
    while (id.size() < 16)
        id += QString::number(random_below(16), 16);
    if (!write_file(path, id.toLatin1()))
        throw FileError("cannot write " + path);
    return id;
}

} // namespace

// Members are initialised in the order of their declaration: program_path must stay the first of
// the paths, as the others are built from it, and init_db must stay before config, which is given
// it here still unopened.
Program::Program(const QString &folder)
    : config(init_db),
      program_path(QDir(folder).absolutePath() + '/'),
      working_path(program_path + "working/"),
      init_files_path(program_path + "init_files/"),
      website_path(program_path + "website/"),
      vm4_archive_path(program_path + "vm4_file_archive/"),
      vm5_archive_path(program_path + "vm5_file_archive/"),
      os(this_system)
{
    running_ = this;
}

Program::~Program()
{
    // If another Program has registered itself since, it stays registered.
    if (running_ == this)
        running_ = nullptr;
}

void Program::make_program_folder()
{
    make_folder(program_path);
}

void Program::prepare_folders()
{
    make_program_folder();
    for (const QString &path :
         {working_path, init_files_path, website_path, vm4_archive_path, vm5_archive_path})
        make_folder(path);
    installation_id = identity_kept_in(program_path + "install.id");
    empty_working_folder();

    // Creates a file only where none exists, so that settings and compiled results survive the
    // next start.
    const auto fill = [&](const QString &name, void (*create)(const QString &)) {
        if (!QFile::exists(init_files_path + name))
            create(init_files_path + name);
    };
    fill("blank.vmd", create_blank_tournament);
    fill("init.vmd", create_application_database);
    fill("vm4_peek_browse.vmd", create_browse_database);
}

void Program::open_program_databases()
{
    // The settings are completed before config.load reads them at the end.
    init_db.open(init_files_path + "init.vmd", "disk_vars");
    add_missing_settings(init_db); // those that came with a later version
    compact(init_db);
    peek_db.open(init_files_path + "vm4_peek_browse.vmd", "vm4_single_events");
    clear_peek_work_tables();
    compact(peek_db);
    config.load();
}

void Program::compact(Database &database)
{
    if (compact_on)
        database.compact();
}

// What was compiled from many results files survives a restart.
void Program::clear_peek_work_tables()
{
    try {
        peek_db.transaction([&] {
            for (const Table &table : browse_tables())
                if (!table.name.startsWith("vm4_multiple_"))
                    peek_db.run("delete from " + table.name);
        });
    } catch (const DatabaseError &) {
        // A full disk has no room to delete. Whoever fills the tables empties them first.
    }
}

void Program::check_tournament_file(const QString &path)
{
    // Made beforehand, as two places throw it: the file is of another kind, or a column is
    // missing. A missing table has no columns to list, so it fails at its first one. Columns that
    // aren't expected do no harm.
    const DatabaseError wrong_kind(path + " is not a tournament file");
    Database file;
    try {
        file.open(path, "players", Database::Opening::ToLookOnly);
    } catch (const WrongFileKind &) {
        throw wrong_kind;
    }
    for (const Table &table : tournament_tables()) {
        const auto there = file.rows("select name from pragma_table_info(?)", {table.name},
                                     [](const Row &row) { return row.text("name"); });
        for (const Column &column : table.columns)
            if (std::find(there.begin(), there.end(), column.name) == there.end())
                throw wrong_kind;
    }
}

void Program::open_tournament(const QString &path)
{
    // Must stay before close_tournament, so that a file that fails the check leaves the open
    // tournament as it is.
    check_tournament_file(path);
    close_tournament();
    try {
        db.open(path, "players");
        clear_work_tables();
        compact(db);
        db.transaction([&] {
            // The name and dates are read from this row below. An existing row stays untouched.
            db.run("insert or ignore into tournament (idx) values (1)");
            db.run("insert or ignore into scheduledays (idx) values (0)"); // matches without a day
            // In a file of an earlier version, drawn matches are still live.
            if (db.exists("select 1 from schedule where match_state=? and " + is_level, {match_live})) {
                // The states come first, because the live numbers are counted from them.
                update_all_match_states(db);
                live_match_numbers_do(db, "");
            }
        });
        load_saved_filters();
        tournament_name = db.text("select tournament from tournament where idx=1");
        tournament_dates = db.text("select dates from tournament where idx=1");
        note_highest_day_and_court();
        config.note("app.last_db_opened", path);
    } catch (...) {
        // Whatever failed, the database is closed again and no name or date of the half-opened
        // file remains.
        forget_tournament();
        throw;
    }
    // Set after everything that can throw into the handler above, so tournament_open() doesn't
    // become true for a file that failed.
    current_db_path = path;
    request_counter = 0;
    shown_draw = {};
    draw_refresh_pending = false;
}

void Program::note_highest_day_and_court()
{
    // Day 0 holds the matches without a day, so 0 here means that no day has been made.
    config.note("imaxdays", QString::number(db.number("select max(idx) from scheduledays")));
    config.note("imaxcid", QString::number(db.number("select max(cid) from scheduledays_courts")));
}

void Program::go_on_in_copy(const QString &path)
{
    db.copy_to(path);
    db.open(path, "players");
    // Must run before current_db_path changes: has_website looks for the original's path in the
    // list.
    share_website_with(path);
    current_db_path = path;
    config.note("app.last_db_opened", path);
}

void Program::close_tournament()
{
    if (!db.is_open())
        return;
    // The signal goes out while the database is still open, and compacting comes after what its
    // receivers drop.
    clear_work_tables();
    compact(db);
    forget_tournament();
}

void Program::forget_tournament()
{
    db.close();
    current_db_path.clear();
    tournament_name.clear();
    tournament_dates.clear();
}

void Program::close()
{
    close_tournament();
    for (Database *database : {&init_db, &peek_db}) {
        if (database->is_open())
            compact(*database);
        database->close();
    }
    empty_working_folder();
}

// Deletes what lies directly in "working", and never anything elsewhere.
void Program::empty_working_folder()
{
    const QFileInfo working(working_path);
    if (!working.exists())
        return;
    // Canonical paths resolve links. If "working" is a link to a folder elsewhere, the two differ
    // and nothing is deleted.
    if (working.canonicalFilePath() != QFileInfo(program_path).canonicalFilePath() + "/working")
        throw FileError(working_path + " is not the program's own folder");
    for (const QFileInfo &file : QDir(working_path).entryInfoList(QDir::Files | QDir::Hidden | QDir::System))
        QFile::remove(file.filePath()); // what another program holds open goes next time
}

void Program::change_setting(const QString &key, const QString &value)
{
    // Stored first, so that a receiver of the signal reads the new value.
    config.set(key, value);
    emit changes.setting_changed(key);
}

bool Program::has_website() const
{
    return config.text("website_tournament").split('\n').contains(current_db_path);
}

void Program::share_website_with(const QString &copy)
{
    // Asked before the copy's path is forgotten, since that may be the open file's own path.
    // Forgetting it first also keeps a path from being listed twice, and clears what an
    // overwritten file had left there.
    const bool is_shared = has_website();
    forget_website_of(copy);
    if (is_shared)
        config.note("website_tournament", config.text("website_tournament") + '\n' + copy);
}

void Program::forget_website_of(const QString &path)
{
    QStringList files = config.text("website_tournament").split('\n');
    if (files.removeAll(path) > 0)
        config.note("website_tournament", files.join('\n'));
}

void Program::load_saved_filters()
{
    for (const QString key :
         {"players_import_export_filter", "players_folders_assign_filter", "players_delete_filter"}) {
        // The first field says what the filter goes by, "2" an event and "3" a folder, and the
        // second is its id. If event 15 is gone, "2^15" becomes "2^0"; further fields stay.
        QStringList fields = config.text(key).split('^');
        if (fields.size() < 2 || fields[1] == "0")
            continue;
        const bool by_event = fields[0] == "2";
        const bool by_folder = fields[0] == "3";
        if (!by_event && !by_folder)
            continue;
        const QString named =
            by_event ? "select 1 from events where eid=?" : "select 1 from folders where fid=?";
        if (db.exists(named, {fields[1].toLongLong()}))
            continue;
        fields[1] = "0";
        config.note(key, fields.join('^'));
    }
}

void Program::clear_work_tables()
{
    emit changes.work_tables_cleared();
}

QString Program::make_request_sequence()
{
    // The counter tells apart requests made within one timestamp. It starts again at 1 with each
    // tournament opened.
    return compact_timestamp(now()) + QString::number(++request_counter);
}
