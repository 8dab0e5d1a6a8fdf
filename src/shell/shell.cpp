/*
 * Keeps one program running: its lock, its databases, the open tournament and the pages that show
 * it. Opening goes through a restart: the wish is noted, a timer waits for a quiet moment, then
 * old pages are deleted, the program's databases are opened afresh and new pages are made and
 * prepared in a fixed order. Pages exist only while a tournament is open, and they go before its
 * databases are closed. What would close the tournament or leave the draw first passes gates that
 * may ask the director and refuse.
 */
#include "shell/shell.h"

#include "core/colours.h"
#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"
#include "platform/controls/ignore_events.h"
#include "platform/message_box.h"
#include "shell/main_window.h"
#include "shell/windows.h"

#include <QSessionManager>

namespace {

// Null until the constructor's body runs and again after destruction; shell() must not be called
// then.
Shell *running_shell = nullptr;

// Later pages fill lists of earlier ones while they are prepared.
constexpr Feature preparation_order[] = {Feature::Payments,   Feature::Assistant, Feature::Documents,
                                         Feature::BackOffice, Feature::Prints,    Feature::Overview,
                                         Feature::Schedule,   Feature::Draw};

// Whether nothing would be pulled from beneath a command or an open dialog.
bool is_quiet()
{
    return !Busy::active() && running_handlers() == 0 && !QApplication::activeModalWidget();
}

void prepare(FeatureWindow *page)
{
    apply_form_colors(page);
    run_handler([page] { page->prepare(); });
}

} // namespace

Shell &shell()
{
    return *running_shell;
}

// The order of the members in the class matters: lock_ needs the path from program_, and
// main_window_ is handed a shell whose other members are already made.
Shell::Shell(const QString &program_folder)
    : program_(program_folder),
      lock_(program_.program_path + "running.lock"),
      main_window_(std::make_unique<MainWindow>(*this))
{
    // Set after the members are made, so the constructor of MainWindow must use the reference it
    // gets and not shell().
    running_shell = this;
    program_.config.notice = [](const QString &text) { show_message(text); };
    // Age alone never makes the lock stale. With Qt's default of 30 seconds, the lock of a program
    // that has run for longer could be taken for a leftover.
    lock_.setStaleLockTime(0);
    restart_timer_.setSingleShot(true);
    // Not a handler like others: it waits until none is running.
    QObject::connect(&restart_timer_, &QTimer::timeout, main_window_.get(), [this] { restart_when_quiet(); });
    on(&program_.changes, &Changes::account_changed, main_window_.get(), [this] {
        show_status_info();
        prepare_again(Feature::BackOffice);
    });
    on(&program_.changes, &Changes::setting_changed, main_window_.get(), [this] {
        main_window_->renew();
        main_window_->mark_buttons(front_, left_);
    });
    on(qApp, &QGuiApplication::applicationStateChanged, main_window_.get(), [this](Qt::ApplicationState now) {
        if (now == Qt::ApplicationActive)
            hold_again();
    });
    QObject::connect(qApp, &QGuiApplication::commitDataRequest, main_window_.get(),
                     [this](QSessionManager &session) {
                         // Closing may need to ask the director, so it isn't tried where the
                         // session allows no questions.
                         if (!session.allowsInteraction())
                             return;
                         if (main_window_->close())
                             session.release();
                         else
                             session.cancel();
                     });
}

Shell::~Shell()
{
    // The window owns the pages, and what runs while they are destroyed can still call shell(), so
    // the pointer is cleared afterwards.
    main_window_.reset();
    running_shell = nullptr;
}

void Shell::add_feature(Feature feature, MakePage make)
{
    makers_[feature] = std::move(make);
}

void Shell::add_command(CommandId id, Command command)
{
    commands_[id] = std::move(command);
}

void Shell::add_preferences_to(ControlPanel &panel) const
{
    for (const AddPreferences &add : preferences_)
        add(panel);
}

bool Shell::has_command(CommandId id) const
{
    return commands_.contains(id);
}

void Shell::run_command(CommandId id, qint64 record)
{
    // An id without a command does nothing, so callers needn't ask has_command() first.
    if (const auto command = commands_.find(id); command != commands_.end())
        command->second(record);
}

bool Shell::start()
{
    // Stays false unless the handler gets as far as taking the lock.
    bool alone = false;
    run_handler([&] {
        program_.make_program_folder();
        alone = lock_program_folder();
    });
    if (!alone)
        return false;
    main_window_->show();
    restart_into({});
    return true;
}

bool Shell::lock_program_folder()
{
    // What a power cut or another computer left behind is held by nobody, and can be removed.
    if (lock_.tryLock(0) || (lock_.removeStaleLockFile() && lock_.tryLock(0)))
        return true;
    if (lock_.error() == QLockFile::UnknownError) // no room for it on a full disk
        return true;
    show_message(lock_.error() == QLockFile::LockFailedError
                     ? "another instance of this program is running,only 1 instance allowed"
                     : program_.program_path + " cannot be written");
    return false;
}

Shell::Lock Shell::claim(const QString &file, const QString &deed)
{
    // The lock already held is used again for the same file, unless another computer has taken it
    // over meanwhile; then the director is asked as for any other file.
    const bool is_ours = file_lock_ && file_lock_->is_beside(file) && file_lock_->held_on().isEmpty();
    const Lock lock = is_ours ? file_lock_ : std::make_shared<FileLock>(file);
    // A file that doesn't exist has nothing to lose, so a lock left beside it raises no question.
    const QString computer = QFile::exists(file) ? lock->held_on() : QString();
    if (computer.isEmpty())
        return lock;
    const QString question = "%1 is open on %2,what is not saved there may be lost. %3 it all the same ?";
    if (ask(question.arg(file, computer, deed), "Confirm", Start::No) != QMessageBox::Yes)
        return {};
    lock->insist();
    return lock;
}

void Shell::restart_into(const QString &file, std::function<void()> restarted)
{
    // A second wish before the timer fires replaces the first.
    restart_ = {file, std::move(restarted), {}};
    restart_timer_.start(0);
}

void Shell::restart_into(const QString &file, Lock lock)
{
    restart_ = {file, {}, std::move(lock)};
    restart_timer_.start(0);
}

void Shell::go_on_in_copy(const QString &file, const Lock &lock)
{
    program_.go_on_in_copy(file);
    hold(lock);
    show_status_info();
}

void Shell::hold(const Lock &lock)
{
    file_lock_ = lock;
    file_lock_->take();
}

void Shell::hold_again()
{
    if (file_lock_)
        file_lock_->take();
}

void Shell::restart_when_quiet()
{
    // Looks again every 50 ms; the wish stays in restart_ meanwhile.
    if (!is_quiet()) {
        restart_timer_.start(50);
        return;
    }
    // The timer is started only with restart_ filled, so there is a value here. It is taken out
    // first: a wish noted by anything that runs below is kept for the next round.
    Restart restart = *std::exchange(restart_, std::nullopt);
    if (!may_lose_tournament())
        return;
    // open_program_databases() resets file_lock_; this second reference keeps the lock alive until
    // open_tournament() holds it again.
    if (!restart.lock && restart.file == program_.current_db_path)
        restart.lock = file_lock_; // held without a gap
    bool ready = false;
    run_handler([&] {
        open_program_databases();
        ready = true;
    });
    // Without the program's databases no page can be made, so the window is closed instead.
    if (!ready) {
        main_window_->close();
        return;
    }
    run_handler([&] { open_with_pages(restart.file, restart.lock); });
    // Runs even when the tournament was refused, so it must not count on pages being there.
    if (restart.restarted)
        run_handler(restart.restarted);
}

void Shell::open_program_databases()
{
    // Not open at the first start, when there is nothing to unload.
    if (program_.init_db.is_open()) {
        unload_pages();
        program_.close();
        file_lock_.reset();
    }
    program_.prepare_folders();
    program_.open_program_databases();
}

void Shell::open_with_pages(const QString &file, const Lock &lock)
{
    QString path = file;
    // With no file given and this setting off, the path stays empty and the program goes on
    // without a tournament.
    if (path.isEmpty() && program_.config.on("open_last_db_on_start"))
        path = program_.config.text("app.last_db_opened");
    if (!path.isEmpty())
        run_handler([&] { open_tournament(path, lock ? lock : claim(path)); });
    // Asked of the program, because open_tournament() returns without opening anything when the
    // lock was refused.
    if (program_.tournament_open())
        make_pages();
    main_window_->renew();
    if (program_.tournament_open())
        run_command(CommandId::DrawKeepEdits);
}

void Shell::open_tournament(const QString &file, const Lock &lock)
{
    if (!lock)
        return;
    program_.open_tournament(file);
    hold(lock);
}

void Shell::make_pages()
{
    for (const Feature feature : preparation_order) {
        const auto make = makers_.find(feature);
        if (make == makers_.end())
            continue;
        FeatureWindow *page = make->second(main_window_.get());
        // Entered before it is prepared, so that window() already finds this page and the earlier
        // ones during prepare().
        pages_[feature] = page;
        main_window_->add_page(page);
        prepare(page);
    }
    show_status_info();
    // No page is in front yet, so showing this one asks nobody for leave.
    ishow(window(Feature::Draw) ? Feature::Draw : Feature::Overview);
}

void Shell::unload_pages()
{
    const IgnoreEvents closing;
    main_window_->show_page(nullptr);
    front_ = left_ = std::nullopt;
    main_window_->mark_buttons(front_, left_);
    // The map is emptied before the first page is deleted: window() then gives nullptr, not a
    // deleted page, to whatever runs meanwhile.
    for (const auto &[feature, page] : std::exchange(pages_, {}))
        delete page;
}

void Shell::close_tournament()
{
    // This runs as a command, when is_quiet() would be false, so only Busy is checked. It comes
    // first to keep questions from opening over a long command.
    if (Busy::active() || !may_leave_draw(Leaving::CloseFile) || !may_lose_tournament())
        return;
    unload_pages();
    program_.close_tournament();
    // Given up after the file is closed, so that nobody finds it free while it is still in use
    // here.
    file_lock_.reset();
    main_window_->renew();
}

bool Shell::close_program()
{
    if (!is_quiet() || !may_leave_draw(Leaving::CloseFile) || !may_lose_tournament())
        return false;
    // A restart still waiting would otherwise open the databases again after they are closed.
    restart_timer_.stop();
    unload_pages();
    if (program_.init_db.is_open())
        run_handler([this] { program_.close(); });
    file_lock_.reset();
    lock_.unlock();
    return true;
}

bool Shell::ishow(Feature feature)
{
    FeatureWindow *page = window(feature);
    if (!page || Busy::active())
        return false;
    // Showing the draw again asks nothing; only a change to another page does.
    if (front_ == Feature::Draw && feature != Feature::Draw && !may_leave_draw(Leaving::OtherWindow))
        return false;
    hold_again();
    page->about_to_show();
    // From Draw to Schedule, front_ becomes Schedule and left_ Draw. Showing Schedule once more
    // must change neither, or both would name the same page.
    if (front_ != feature)
        left_ = std::exchange(front_, feature);
    main_window_->show_page(page);
    main_window_->mark_buttons(front_, left_);
    return true;
}

FeatureWindow *Shell::window(Feature feature) const
{
    const auto page = pages_.find(feature);
    return page == pages_.end() ? nullptr : page->second;
}

void Shell::prepare_again(Feature feature)
{
    if (FeatureWindow *page = window(feature))
        prepare(page);
}

bool Shell::may_leave_draw(Leaving why)
{
    // A draw can't be saved either where the file is gone; closing asks about the whole tournament.
    if (why != Leaving::OtherWindow && program_.db.has_lost_file())
        return true;
    FeatureWindow *draw = window(Feature::Draw);
    return !draw || draw->may_leave(why);
}

// Closing a tournament whose file is gone would throw its last copy away. Enter answers Yes and keeps it.
bool Shell::may_lose_tournament()
{
    // Only No lets the tournament go; Yes and Cancel both keep it open.
    const Database &db = program_.db;
    return !db.has_lost_file() || ask(db.lost_file_text() + ". Keep it open ?", "Confirm",
                                      Question::YesNoCancel, QMessageBox::Critical) == QMessageBox::No;
}

void Shell::show_status_info()
{
    main_window_->show_caption();
    for (const auto &[feature, page] : pages_)
        page->show_status_info();
}

QPoint Shell::offset(int left_twips, int top_twips) const
{
    return main_window_->pos() + QPoint(pixels(left_twips), pixels(top_twips));
}

QWidget *Shell::main_window() const
{
    return main_window_.get();
}
