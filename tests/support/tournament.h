// A running program on a folder of its own with a new tournament open.
#pragma once

#include "core/program.h"

#include <QTemporaryDir>

struct TestProgram {
    QTemporaryDir folder;
    Program program{folder.path() + "/program"};

    TestProgram()
    {
        program.prepare_folders();
        program.open_program_databases();
    }
};

struct TestTournament : TestProgram {
    QString path = folder.path() + "/open.vmd";
    Database &db = program.db;

    TestTournament();

    // The least that a row needs; whatever else a test wants it writes itself. Each returns the new id.
    qint64 add_player(const QString &fname, const QString &sname, const QString &sex = "male",
                      qint64 fid = 0);
    qint64 add_team(const QString &name, const QString &sex = "male");
    qint64 add_event(const QString &name, const QString &singdobs = "singles", const QString &sex = "male",
                     const QString &pte = "e");
    qint64 add_entry(qint64 eid, const QString &player, bool reserve = false);
};
