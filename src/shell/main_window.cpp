/*
 * Builds the fixed frame of the program, with menu bar and toolbar above a stack of pages in a
 * scrolling pane. The shell adds pages and chooses the one on show; without one, a page offers to
 * make or open a tournament. Closing is left to the shell's decision, and Enter presses buttons as
 * it does in dialogs.
 */
#include "shell/main_window.h"

#include "platform/controls/geometry.h"
#include "platform/controls/held_key.h"
#include "platform/controls/make.h"
#include "platform/controls/scroll_pane.h"
#include "platform/controls/second_click.h"
#include "platform/controls/tab_order.h"
#include "shell/dialog.h"
#include "shell/menu_bar.h"
#include "shell/toolbar.h"

#include <QCloseEvent>
#include <QFileInfo>
#include <QKeyEvent>
#include <QVBoxLayout>

namespace {

// One size for all pages, larger only where a page must be. On a small screen it gives way.
class PageArea : public QStackedWidget {
public:
    using QStackedWidget::QStackedWidget;
    QSize sizeHint() const override
    {
        return QSize(pixels(10305), pixels(7365)).expandedTo(minimumSizeHint());
    }
};

QWidget *make_no_tournament_page(Shell &shell, QWidget *parent)
{
    auto *page = new QWidget(parent);
    page->setObjectName("no_tournament");
    auto *layout = new QVBoxLayout(page);
    // This stretch and the one at the end share the spare height, which keeps the label and
    // buttons in the middle.
    layout->addStretch();
    layout->addWidget(make_label("Label1", "no tournament open", page), 0, Qt::AlignHCenter);
    // The buttons' lambdas outlive this function; they refer to the caller's shell, which must
    // outlive the page.
    layout->addWidget(
        make_button("new_tournament", "new...", page, [&] { shell.run_command(CommandId::New); }), 0,
        Qt::AlignHCenter);
    layout->addWidget(
        make_button("open_tournament", "open...", page, [&] { shell.run_command(CommandId::Open); }), 0,
        Qt::AlignHCenter);
    layout->addStretch();
    return page;
}

} // namespace

// Members are initialised in the order of their declaration, and pages_ must stay before
// no_tournament_, which is created inside it.
MainWindow::MainWindow(Shell &shell)
    : shell_(shell),
      menu_bar_(new MenuBar(shell, this)),
      toolbar_(new Toolbar(shell, this)),
      pages_(new PageArea(this)),
      no_tournament_(make_no_tournament_page(shell, pages_))
{
    setObjectName("MDIForm1");
    // CustomizeWindowHint drops the default buttons, so only those named here are asked for;
    // minimise and maximise are not among them.
    setWindowFlags(Qt::Window | Qt::CustomizeWindowHint | Qt::WindowTitleHint | Qt::WindowSystemMenuHint |
                   Qt::WindowCloseButtonHint);
    setMenuBar(menu_bar_);
    pages_->addWidget(no_tournament_);

    auto *content = new QWidget(this);
    auto *layout = new QVBoxLayout(content);
    layout->setContentsMargins({});
    layout->setSpacing(0);
    layout->addWidget(toolbar_);
    auto *pane = new ScrollPane(pages_);
    layout->addWidget(pane);
    setCentralWidget(content);
    // The window follows the size its layout asks for and can't be resized by hand. Here "this" is
    // needed because the local layout hides the method.
    this->layout()->setSizeConstraint(QLayout::SetFixedSize);
    pane->fit_to_screen();
    show_caption();
    drop_second_clicks(this);
    press_once_by_held_key(this);
}

void MainWindow::add_page(QWidget *page)
{
    pages_->addWidget(page);
    // Set anew for the whole window, because the page brings controls that the earlier order
    // didn't include.
    set_tab_order(this);
}

void MainWindow::show_page(QWidget *page)
{
    pages_->setCurrentWidget(page ? page : no_tournament_);
}

void MainWindow::renew()
{
    menu_bar_->renew();
    toolbar_->renew();
    show_caption();
}

void MainWindow::show_caption()
{
    // The caption shows the file's name without its folder.
    const QString name = QFileInfo(program().current_db_path).fileName();
    setWindowTitle(name.isEmpty() ? "Vellomark" : "Vellomark - " + name);
}

void MainWindow::mark_buttons(std::optional<Feature> front, std::optional<Feature> left)
{
    toolbar_->mark(front, left);
}

void MainWindow::closeEvent(QCloseEvent *event)
{
    // A refusal leaves the event ignored, and Qt then keeps the window open.
    event->setAccepted(shell_.close_program());
}

void MainWindow::keyPressEvent(QKeyEvent *event)
{
    if (!press_button_by_enter(this, event))
        QMainWindow::keyPressEvent(event);
}
