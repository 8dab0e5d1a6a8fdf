/*
 * Builds a dialog of tabs in which only those given a page can be opened; the shell then adds
 * further preferences.
 */
#include "shell/controlpanel.h"

#include "platform/controls/make.h"
#include "shell/windows.h"

#include <QVBoxLayout>

ControlPanel::ControlPanel(QWidget *parent)
    : Dialog("controlpanel", "control panel", parent), tabs_(new QTabWidget(this))
{
    // Tab values are used as positions, so this order must match them: "options" is at 3, "generic
    // terms" at 4.
    for (const char *caption :
         {"accounts", "details1", "details2", "options", "generic terms", "updates", "ipaddress", "user"}) {
        tabs_->addTab(new QWidget, caption);
        tabs_->setTabEnabled(tabs_->count() - 1, false);
    }
    set_page(Options, make_options_page());
    set_page(GenericTerms, make_generic_terms_page());
    show_page(Options);
    shell().add_preferences_to(*this);

    auto *content = new QVBoxLayout;
    content->addWidget(tabs_);
    lay_out(content, {make_button("Command8", "close", this, [this] { close(); })});
}

void ControlPanel::set_page(Tab tab, QWidget *page)
{
    // Call it once for each tab, as a widget takes no second layout.
    auto *layout = new QVBoxLayout(tabs_->widget(tab));
    layout->setContentsMargins({}); // the page has its own
    layout->addWidget(page);
    tabs_->setTabEnabled(tab, true);
}

void register_control_panel(Shell &shell)
{
    shell.add_command(CommandId::Panel, [](qint64) { show_dialog<ControlPanel>(); });
}
