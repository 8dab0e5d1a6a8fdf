#include "online/online_tab.h"

OnlineTab::OnlineTab(QWidget *parent) : FeatureWindow(parent) {}

void OnlineTab::prepare() {}
