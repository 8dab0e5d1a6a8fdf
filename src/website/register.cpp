/*
 * Hooks the website's admin widget into the shell's back office, through a function that creates
 * it under a given parent.
 */
#include "website/register.h"

#include "website/config_admin.h"

void register_website(Shell &shell)
{
    shell.add_feature(Feature::BackOffice, [](QWidget *parent) { return new ConfigAdmin(parent); });
}
