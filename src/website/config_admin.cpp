/*
 * Puts the online tab and the website tab into one window and passes its preparation and showing
 * on to both, the online tab first.
 */
#include "website/config_admin.h"

#include "online/online_tab.h"
#include "website/website_tab.h"

#include <QVBoxLayout>

ConfigAdmin::ConfigAdmin(QWidget *parent)
    : FeatureWindow(parent),
      tabs_(new QTabWidget(this)),
      online_(new OnlineTab(this)),
      website_(new WebsiteTab(this))
{
    setObjectName("config_admin");
    setWindowTitle("Back Office");
    tabs_->setObjectName("SSTab1");
    tabs_->addTab(online_, "online");
    tabs_->addTab(website_, "website");
    auto *page = new QVBoxLayout(this);
    page->setContentsMargins({});
    page->addWidget(tabs_);
}

void ConfigAdmin::prepare()
{
    // Each preparation returns to the online tab, whichever was open before.
    tabs_->setCurrentIndex(0);
    online_->prepare();
    website_->prepare();
}

void ConfigAdmin::about_to_show()
{
    online_->about_to_show();
    website_->about_to_show();
}
