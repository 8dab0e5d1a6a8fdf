#include "platform/printer.h"

#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"

#include <QPrinter>
#include <QStringList>
#include <stdexcept>
#ifdef Q_OS_UNIX
#include <cups/cups.h>
#endif

namespace {

// Qt sends such a queue a job all the same, and hides that it comes to nothing. Where CUPS doesn't run or
// know the queue, nothing is said against it.
bool refuses_jobs([[maybe_unused]] const QString &queue)
{
#ifdef Q_OS_UNIX
    const QByteArray name = queue.section('/', 0, 0).toUtf8(), instance = queue.section('/', 1).toUtf8();
    if (name.isEmpty())
        return false;
    cups_dest_t *found = cupsGetNamedDest(CUPS_HTTP_DEFAULT, name.constData(),
                                          instance.isEmpty() ? nullptr : instance.constData());
    if (!found)
        return false;
    const QByteArray accepts = cupsGetOption("printer-is-accepting-jobs", found->num_options, found->options);
    cupsFreeDests(1, found);
    return accepts == "false";
#else
    return false;
#endif
}

} // namespace

std::unique_ptr<QPagedPaintDevice> Printer::new_job(QPageLayout::Orientation orientation)
{
    auto printer = std::make_unique<QPrinter>(QPrinter::HighResolution);
    if (refuses_jobs(printer->printerName()))
        throw std::runtime_error("the printer takes no jobs");
    printer->setPageOrientation(orientation);
    return printer;
}

void print_job(QPageLayout::Orientation orientation,
               const std::function<void(QPainter &, QPagedPaintDevice &)> &paint)
{
    const auto paper = Replaceable<Printer>::get().new_job(orientation);
    QPainter painter;
    if (!painter.begin(paper.get())) // the first to notice that there is no printer
        throw std::runtime_error("cannot print");
    paint(painter, *paper);
    if (!painter.end())
        throw std::runtime_error("cannot finish printing");
}

void turn_page(QPagedPaintDevice &paper)
{
    if (!paper.newPage())
        throw std::runtime_error("cannot print another page");
}

bool print_or_say_so(const std::function<void()> &print)
{
    try {
        const BusyPointer busy;
        print();
        return true;
    } catch (const std::exception &) {
        show_message("print error");
        return false;
    }
}
