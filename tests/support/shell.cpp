/*
 * Starts the shell with a blank tournament. The windows and the test's own additions are
 * registered before the start.
 */
#include "support/shell.h"

#include "core/schema.h"
#include "shell/register.h"

#include <QTest>

RunningShell::RunningShell(const std::function<void(Shell &)> &registering)
{
    register_shell_windows(running);
    if (registering)
        registering(running);
    create_blank_tournament(path);
    program().compact_on = false; // a new file has no gaps
    // qWaitFor keeps events running until the tournament is open; on a timeout the shell's
    // messages go into the exception.
    const bool opened =
        running.start() &&
        (running.restart_into(path), QTest::qWaitFor([&] { return program().current_db_path == path; }));
    if (!opened)
        throw std::runtime_error("no tournament opened: " + messages.take().join("; ").toStdString());
}
