// A running program on a folder of its own with a new tournament open.
#pragma once

#include "core/program.h"
#include "support/keychain.h"
#include "support/rows.h"

#include <QTemporaryDir>

struct TestProgram {
    QTemporaryDir folder;
    ScriptedKeychain keychain;
    Program program{folder.path() + "/program"};

    TestProgram()
    {
        program.compact_on = false; // new files have no gaps
        program.prepare_folders();
        program.open_program_databases();
    }
};

struct TestTournament : TestProgram, TournamentRows {
    QString path = folder.path() + "/open.vmd";

    TestTournament();
};
