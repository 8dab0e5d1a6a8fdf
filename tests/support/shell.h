// The running program with its main window, on a folder of its own, with a new tournament open.
#pragma once

#include "shell/windows.h"
#include "support/keychain.h"
#include "support/messages.h"
#include "support/rows.h"

#include <QTemporaryDir>

struct RunningShell {
    QTemporaryDir folder;
    QString path = folder.path() + "/open.vmd";
    ScriptedMessages messages;
    ScriptedKeychain keychain;
    Shell running{folder.path() + "/program"};

    // `registering` adds to the shell's own the pages and commands that the test is about.
    explicit RunningShell(const std::function<void(Shell &)> &registering);
};

struct TestShell : RunningShell, TournamentRows {
    explicit TestShell(const std::function<void(Shell &)> &registering = {})
        : RunningShell(registering), TournamentRows(program().db)
    {
    }
};
