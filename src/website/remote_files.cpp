/*
 * Shows the address of the published website as a link, above the list of its files and under a
 * menu of commands. The widget transfers nothing itself: refresh and clear go out as signals, and
 * new lists come back through load_files. The address is kept as it was last shown, so that it can
 * be compared with the setting after a transfer.
 */
#include "website/remote_files.h"

#include "core/program.h"
#include "core/text.h"
#include "platform/controls/choices.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/tool_tip.h"
#include "shell/text_viewer.h"
#include "shell/web_pages.h"
#include "website/remote_website.h"

static void view_remote_website()
{
    // Read anew at each click, so it follows the setting even if the label is older. The page name
    // is simply appended, so the address has to end in a slash.
    const QString address = program().config.text("app.ftp_website_url");
    if (!is_blank(address))
        open_web_page(address + "index.htm");
}

RemoteFiles::RemoteFiles(QWidget *parent)
    : QWidget(parent), link_(make_label("Label19", {}, this)), files_(new LineList("List2", this))
{
    auto *menu = new CommandMenu("Combo14", "select...", this);
    menu->add_command("refresh remote files", [this] { emit refresh_chosen(); });
    menu->add_command("clear remote files", [this] { emit clear_chosen(); });
    menu->add_command("view remote website", view_remote_website);

    link_->setTextFormat(Qt::RichText);
    link_->setTextInteractionFlags(Qt::LinksAccessibleByMouse); // by keyboard: the menu
    // Ignored lets the label be narrower than its text, so a long address doesn't widen the panel.
    link_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);
    on(link_, &QLabel::linkActivated, this, view_remote_website);
    show_lines_on_right_click(files_, [] {
        return ListTexts{"remote website files", "remotewebsitefiles.txt", "remote website files"};
    });

    auto *rows = new QVBoxLayout(this);
    rows->addLayout(row_of({menu}));
    rows->addWidget(link_);
    rows->addWidget(files_, 1);
}

void RemoteFiles::load()
{
    load_address();
    load_files(remote_website(program()));
}

void RemoteFiles::load_files(const QStringList &files)
{
    files_->set_texts(files);
}

void RemoteFiles::load_address()
{
    address_ = program().config.text("app.ftp_website_url");
    // The href is only a placeholder: the handler of linkActivated ignores it and reads the
    // setting. The label is rich text, so the address has to be escaped.
    link_->setText(is_blank(address_) ? QString()
                                      : "<a href=\"website\">" + address_.toHtmlEscaped() + "</a>");
    link_->setToolTip(plain_tip(address_));
}
