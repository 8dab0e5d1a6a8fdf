// The program's pages on the web: built-in addresses, each of which the director may replace.
#pragma once

#include "shell/shell.h"

struct WebPage {
    const char *command, *key, *address;
};
constexpr WebPage web_pages[] = {
    {"help", "help_url", "https://vellomark.example/help"},
    {"signup", "signup_url", "https://vellomark.example/signup"},
    {"homepage", "homepage_url", "https://vellomark.example/"},
};

void register_web_pages(Shell &shell);
