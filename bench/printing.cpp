/*
 * Times printing a long list through the program's own printing code, with a PDF file in place of
 * a printer.
 */
#include "figures.h"

#include "core/program.h"
#include "platform/printer.h"
#include "shell/print_lines.h"

#include <QPdfWriter>
#include <QTemporaryDir>

namespace {

struct PdfFile : Printer {
    QString path;
    // Each job gets a new writer on the same path, so a run replaces the file of the last one.
    std::unique_ptr<QPagedPaintDevice> new_job(QPageLayout::Orientation orientation) override
    {
        auto paper = std::make_unique<QPdfWriter>(path);
        paper->setPageOrientation(orientation);
        return paper;
    }
};

} // namespace

void measure_printing()
{
    const QTemporaryDir folder;
    Program running(folder.path() + "/program");
    running.prepare_folders();
    running.open_program_databases();
    PdfFile pdf;
    pdf.path = folder.filePath("printed.pdf");
    // Declared after pdf, so it is destroyed before the object it refers to.
    const Replaceable<Printer>::StandIn stand_in(pdf);

    QStringList lines;
    for (int number = 1; number <= 5000; ++number)
        lines << QString(
                     "sat12dec26\t%1\tc-1\t3\tr1\tÉlodie Surname%1\tSurname%1 Ann\tat 09:30\t\ta\tdetails")
                     .arg(number);
    figure("print a list of 5,000 lines with eleven columns into a file", 1000, [&] {
        // Ten positions for the ten tabs of a line, which part eleven columns; the ninth is empty.
        print_lines("matches", {lines, {50, 70, 100, 120, 150, 260, 370, 410, 440, 520}},
                    QPageLayout::Landscape);
    });
}
