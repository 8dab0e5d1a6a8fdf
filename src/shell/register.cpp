/*
 * Passes the one shell to five registration functions; a page maker added while a tournament is
 * open waits for the next opening.
 */
#include "shell/register.h"

#include "shell/clear_tournament.h"
#include "shell/controlpanel.h"
#include "shell/file_commands.h"
#include "shell/mainform.h"
#include "shell/web_pages.h"

void register_shell_windows(Shell &shell)
{
    register_clear_tournament(shell);
    register_control_panel(shell);
    register_file_commands(shell);
    register_overview(shell);
    register_web_pages(shell);
}
