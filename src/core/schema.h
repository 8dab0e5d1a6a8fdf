// The tables of the three databases as one list, from which files, twins and working copies follow.
#pragma once

#include "platform/database.h"

#include <QString>
#include <QStringList>
#include <vector>

enum class ColumnType { Text, FileName, Int, Bool, Real, Date, IntKey, TextKey };

struct Column {
    QString name;
    ColumnType type = ColumnType::Text;
    QString first_value; // empty: the type's own
};

struct Table {
    QString name;
    std::vector<Column> columns;
    QStringList indexes; // each the text between the brackets of "create index"
};

const std::vector<Table> &tournament_tables();
const std::vector<Table> &application_tables();
const std::vector<Table> &browse_tables();

// The names of a table's columns in their order, for what is stored and sent by position.
QStringList column_names(const std::vector<Table> &tables, const QString &table);

// The score, name and points columns of `schedule` that have a working copy named "i" and their name.
const QStringList &working_copy_columns();

void create_tables(Database &db, const std::vector<Table> &tables);

// Each writes a complete new file with its first rows, beside the path and then in its place.
void create_blank_tournament(const QString &path);
void create_application_database(const QString &path);
void create_browse_database(const QString &path);
