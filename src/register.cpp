/*
 * Passes the one shell through the registering function of each folder of windows, beginning with
 * the shell's own. A new folder joins with an include and a call here, and nothing is kept once
 * the calls are done.
 */
#include "register.h"

#include "archive/register.h"
#include "documents/register.h"
#include "doubles/register.h"
#include "draw/register.h"
#include "events/register.h"
#include "interchange/register.h"
#include "online/register.h"
#include "payments/register.h"
#include "pictures/register.h"
#include "players/register.h"
#include "schedule/register.h"
#include "shell/register.h"
#include "website/register.h"

void register_all_windows(Shell &shell)
{
    register_shell_windows(shell);
    register_players(shell);
    register_events(shell);
    register_doubles(shell);
    register_draw(shell);
    register_pictures(shell);
    register_archive(shell);
    register_schedule(shell);
    register_documents(shell);
    register_payments(shell);
    register_interchange(shell);
    register_online(shell);
    register_website(shell);
}
