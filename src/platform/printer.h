// The paper that the program prints on: the printer that the system uses unless told otherwise. A test puts a
// PDF file for each job in its place.
#pragma once

#include "platform/replaceable.h"

#include <QPageLayout>
#include <QPagedPaintDevice>
#include <QPainter>
#include <functional>
#include <memory>

class Printer {
public:
    virtual ~Printer() = default;
    // Raises std::runtime_error where the job would be refused.
    virtual std::unique_ptr<QPagedPaintDevice> new_job(QPageLayout::Orientation orientation);
};

// One job: what is painted, from its first page on, goes to the printer. Raises std::runtime_error.
void print_job(QPageLayout::Orientation orientation,
               const std::function<void(QPainter &, QPagedPaintDevice &)> &paint);
void turn_page(QPagedPaintDevice &paper);

// Whatever goes wrong in printing, the director reads "print error", and the answer is false.
bool print_or_say_so(const std::function<void()> &print);
