/*
 * Builds a window of tabs and passes prepare and about_to_show on to its pages. The online page is
 * always there; the website page comes from the shell if it offers one.
 */
#include "online/config_admin.h"

#include "online/online_tab.h"
#include "shell/windows.h"

#include <QVBoxLayout>

ConfigAdmin::ConfigAdmin(QWidget *parent)
    : FeatureWindow(parent), tabs_(new QTabWidget(this)), pages_{new OnlineTab(this)}
{
    setObjectName("config_admin");
    setWindowTitle("Back Office");
    tabs_->setObjectName("SSTab1");
    tabs_->addTab(pages_.front(), "online");
    if (const Shell::MakePage &make = shell().make_website_tab()) {
        pages_.push_back(make(this));
        tabs_->addTab(pages_.back(), "website");
    } else {
        // An empty disabled tab holds the place. It isn't added to pages_, so nothing is passed on
        // to it.
        tabs_->setTabEnabled(tabs_->addTab(new QWidget(this), "website"), false);
    }
    auto *page = new QVBoxLayout(this);
    page->setContentsMargins({});
    page->addWidget(tabs_);
}

void ConfigAdmin::prepare()
{
    tabs_->setCurrentIndex(0);
    for (FeatureWindow *page : pages_)
        page->prepare();
}

void ConfigAdmin::about_to_show()
{
    for (FeatureWindow *page : pages_)
        page->about_to_show();
}
