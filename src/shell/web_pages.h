// The program's pages on the web: built-in addresses, each of which the director may replace.
#pragma once

#include "shell/shell.h"

struct WebPage {
    CommandId command;
    const char *key, *address;
};
constexpr WebPage web_pages[] = {
    {CommandId::Help, "help_url", "https://vellomark.example/help"},
    {CommandId::Signup, "signup_url", "https://vellomark.example/signup"},
    {CommandId::Homepage, "homepage_url", "https://vellomark.example/"},
};

QString web_page_address(CommandId command); // of one of these
void open_web_page(const QString &address);  // in the web browser; says so if that fails

void register_web_pages(Shell &shell);
