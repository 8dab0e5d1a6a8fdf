#include "website/website_tab.h"

WebsiteTab::WebsiteTab(QWidget *parent) : FeatureWindow(parent) {}

void WebsiteTab::prepare() {}
