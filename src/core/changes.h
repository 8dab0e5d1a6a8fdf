// Who changes data says so here, once; who shows such data listens. No rule knows who is listening.
#pragma once

#include <QObject>

class Changes : public QObject {
    Q_OBJECT

signals:
    void tournament_changed(); // its name, dates or currency
    void players_changed();
    void events_changed();
    void drawn_events_changed();
    void entries_changed(qint64 eid);
    void days_changed();
    void setting_changed(const QString &key);
    void account_changed();
    void results_archive_changed(); // the files in its folder
    void work_tables_cleared();     // a tournament is opened or closed: scratch data of the last one goes
};
