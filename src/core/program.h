// The running program without its windows: folders, the three databases, settings, and what is known of the
// open tournament.
#pragma once

#include "core/changes.h"
#include "core/config.h"
#include "core/shown_draw.h"
#include "platform/database.h"

#include <QString>

class Program {
public:
    // The folder ends up with a closing separator. Nothing is touched until `prepare_folders`.
    explicit Program(const QString &folder);
    ~Program();
    Program(const Program &) = delete;
    Program &operator=(const Program &) = delete;

    // The tournament file, while one is open.
    Database db{"\"save as...\" keeps the tournament, or plug it in and open it again"};
    Database init_db; // "init.vmd"
    Database peek_db; // "vm4_peek_browse.vmd"
    Config config;
    Changes changes;

    // Each ends in a separator; file names are appended directly.
    const QString program_path, working_path, init_files_path, website_path, vm4_archive_path,
        vm5_archive_path;
    QString current_db_path; // empty: no tournament open
    QString tournament_name, tournament_dates;
    const QString app_version = "1.0";
    bool compact_on = true;
    qint64 request_counter = 0;
    QString installation_id; // opaque identity in online requests, made at first start
    const QString os;        // "linux", "windows" or "mac", likewise
    QString entries_file_tname;
    ShownDraw shown_draw;
    bool draw_refresh_pending =
        false; // matches of the shown draw were changed elsewhere: it loads them again

    bool tournament_open() const { return !current_db_path.isEmpty(); }

    // Start: folders made and filled where something is missing, "working" emptied, both databases of the
    // program opened and compacted, settings loaded. Raises DatabaseError or FileError with the path at
    // fault.
    void prepare_folders();
    void make_program_folder();  // alone, where a lock is taken before anything else is touched
    void empty_working_folder(); // the files directly in it; a file that another program holds stays
    void open_program_databases();

    // Raises DatabaseError unless the file is a tournament file of ours that can be opened; changes nothing.
    static void check_tournament_file(const QString &path);
    // Checks first, so that a bad file costs nothing; then closes the open one. What fails after that is
    // raised with no tournament open.
    void open_tournament(const QString &path);
    void go_on_in_copy(const QString &path); // the open tournament as it is, with all that is known of it
    void close_tournament();
    void close(); // everything, compacted; "working" is emptied

    // A setting that the director changed: stored, and announced to whoever shows it.
    void change_setting(const QString &key, const QString &value);
    // Two settings that describe the open file, though the installation keeps them.
    void note_highest_day_and_court();
    void load_saved_filters(); // filters that name a deleted event or folder lose it

    // Whether the pages in the website's folder are the open tournament's. Its copies share them.
    bool has_website() const;
    void share_website_with(const QString &copy);
    void forget_website_of(const QString &path); // another tournament has taken this one's place in its file

    // Scratch data that several commands of one window share lives with its owner, who drops it on
    // `changes.work_tables_cleared`.
    void clear_work_tables();

    QString make_request_sequence();

private:
    friend Program &program();
    static inline Program *running_ = nullptr;

    void compact(Database &database);
    void clear_peek_work_tables();
    void forget_tournament();
};

// The one running program. Only windows may ask for it: rules are handed what they need.
Program &program();
