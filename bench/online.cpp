#include "figures.h"

#include "filling.h"
#include "interchange/entries_file.h"
#include "online/entries.h"

void measure_online()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Program &program = filled.program;
    const QString text = entries_file(program.db, "Open", DoublesForm::Requests).lines.join("\r\n");

    figure("load a file of 20,000 entries", 500, [&] {
        if (!load_entries(program, text))
            throw std::runtime_error("refused");
    });
    figure("read a file of 20,000 entries for browsing", 500, [&] {
        if (!read_entries_to_browse({program.peek_db, "browse_"}, text))
            throw std::runtime_error("refused");
    });
}
