// The running program with its main window. Windows and commands of the other folders are registered here;
// what isn't registered is a disabled button or entry.
#pragma once

#include "core/program.h"
#include "platform/controls/guarded.h"
#include "platform/file_lock.h"
#include "shell/command_ids.h"

#include <QLockFile>
#include <QPoint>
#include <QTimer>
#include <functional>
#include <map>
#include <memory>
#include <optional>

enum class Feature { Overview, Draw, Schedule, Assistant, Documents, Payments, Prints, BackOffice };
enum class Leaving { OtherWindow, CloseFile, Preferences };

// A page of the main window. It gets the director's colours before it is prepared.
class FeatureWindow : public Guarded<QWidget> {
public:
    using Guarded::Guarded;
    virtual void prepare() = 0; // a second run leaves the same state as one run
    virtual void about_to_show() {}
    virtual void show_status_info() {}                            // account or files have changed
    virtual bool may_leave(Leaving) { return true; }              // may ask and save; false = stay
    QSize sizeHint() const override { return minimumSizeHint(); } // the page area gives it more
};

class ControlPanel;
class MainWindow;

class Shell {
public:
    using Command = std::function<void(qint64 record)>;
    using MakePage = std::function<FeatureWindow *(QWidget *parent)>;

    explicit Shell(const QString &program_folder);
    ~Shell();
    Shell(const Shell &) = delete;
    Shell &operator=(const Shell &) = delete;

    void add_feature(Feature feature, MakePage make);
    // The command gets the id of the record named where it was chosen, else 0.
    void add_command(CommandId id, Command command);
    bool has_command(CommandId id) const;
    void run_command(CommandId id, qint64 record = 0);

    // Other folders' tabs of the control panel, made whenever it opens.
    using AddPreferences = std::function<void(ControlPanel &panel)>;
    void add_preferences(const AddPreferences &add) { preferences_.push_back(add); }
    void add_preferences_to(ControlPanel &panel) const;

    // Shows the main window; the last tournament opens as soon as the event loop runs. False: end at once.
    bool start();
    bool close_program();    // false: something still goes on, or the draw window refused
    void close_tournament(); // as the director's command: the draw window may refuse

    bool ishow(Feature feature);                  // false = the front window stays
    FeatureWindow *window(Feature feature) const; // nullptr: not registered, or no tournament open
    void prepare_again(Feature feature);

    // The lock of a file that is to be opened or replaced. Where the file is open elsewhere the director is
    // asked whether to do that all the same: none if not.
    using Lock = std::shared_ptr<FileLock>;
    Lock claim(const QString &file, const QString &deed = "Open");

    // Notes the wish and returns; the restart runs when no dialog is open and no command is running.
    // `restarted` then runs over the new pages.
    void restart_into(const QString &file, std::function<void()> restarted = {});
    void restart_into(const QString &file, Lock lock);
    void go_on_in_copy(const QString &file, const Lock &lock); // without a restart
    bool may_leave_draw(Leaving why);                          // the gate before anything is lost
    void show_status_info();                                   // renews caption and status text

    QPoint offset(int left_twips, int top_twips) const; // from the main window's corner, for dialogs
    QWidget *main_window() const;

private:
    bool lock_program_folder();
    void restart_when_quiet();
    void open_program_databases();
    void open_with_pages(const QString &file, const Lock &lock); // empty: the tournament of the last time
    void open_tournament(const QString &file, const Lock &lock);
    void hold(const Lock &lock);
    void hold_again(); // whoever took the tournament over may have closed it
    bool may_lose_tournament();
    void make_pages();
    void unload_pages();

    Program program_;
    QLockFile lock_; // one running program for each program folder
    Lock file_lock_; // of the open tournament
    std::map<Feature, MakePage> makers_;
    std::map<Feature, FeatureWindow *> pages_; // owned by the main window
    std::map<CommandId, Command> commands_;
    std::vector<AddPreferences> preferences_;
    std::optional<Feature> front_, left_; // the page shown, and the one before it
    struct Restart {
        QString file; // empty: the tournament of the last time
        std::function<void()> restarted;
        Lock lock; // none: the open tournament's own goes on
    };
    std::optional<Restart> restart_;
    QTimer restart_timer_;
    std::unique_ptr<MainWindow> main_window_;
};

// Held by a long command that lets window events run: meanwhile nothing closes and a restart waits.
class Busy {
public:
    Busy() { ++count_; }
    ~Busy() { --count_; }
    Busy(const Busy &) = delete;
    Busy &operator=(const Busy &) = delete;
    static bool active() { return count_ > 0; }

private:
    inline static int count_ = 0;
};
