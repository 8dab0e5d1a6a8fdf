/*
 * Replaces, clears and lists the build in peek_db. Compiling stores the results of each readable
 * file under its name, notes the file in vm4_multiple_current_build and indexes the players at the
 * end.
 */
#include "archive/current_build.h"

#include "archive/player_index.h"
#include "archive/stored_results.h"
#include "core/file_names.h"

Compilation compile_build(Database &peek_db, const QString &folder, const QStringList &files,
                          const std::function<void(int file)> &starts)
{
    Compilation result;
    peek_db.transaction([&] {
        // Runs inside this transaction, so if a later step throws, the clearing is undone with the
        // rest.
        clear_build(peek_db);
        // Counts the files tried, while compiled counts those stored. If the second of three is
        // missing, starts gets 1, 2 and 3, but the import orders are 1 and 2.
        int number = 0;
        for (const QString &fn : files) {
            starts(++number);
            const QString path = folder + fn;
            if (!file_exists(path)) {
                result.log += path + " not found";
                ++result.errors;
            } else if (const OrFault<ResultsFile> file = read_vm4_file(path)) {
                store_results(build_files(peek_db, fn), *file);
                peek_db.run("insert into vm4_multiple_current_build (fn, import_order) values (?, ?)",
                            {fn, ++result.compiled});
            } else {
                result.log += {"failed to add file", "file:" + fn + ", vm4 file invalid", file.fault(), ""};
                ++result.errors;
            }
        }
        starts(0);
        // Has to follow the last file, as the index is made from the results of the whole build.
        make_player_index(build_files(peek_db));
    });
    return result;
}

void clear_build(Database &peek_db)
{
    peek_db.transaction([&] {
        clear_results(build_files(peek_db));
        peek_db.run("delete from vm4_multiple_current_build");
    });
}

QStringList files_of_build(Database &peek_db)
{
    QStringList files;
    peek_db.each("select fn from vm4_multiple_current_build order by import_order", {},
                 [&](const Row &file) { files += file.text("fn"); });
    return files;
}
