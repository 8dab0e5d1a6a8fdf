#include "website/register.h"

#include "website/website_tab.h"

void register_website(Shell &shell)
{
    shell.set_website_tab([](QWidget *parent) { return new WebsiteTab(parent); });
}
