#include "platform/printer.h"

#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"

#include <QPrinter>
#include <stdexcept>

std::unique_ptr<QPagedPaintDevice> Printer::new_job(QPageLayout::Orientation orientation)
{
    auto printer = std::make_unique<QPrinter>(QPrinter::HighResolution);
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
