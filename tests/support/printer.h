// A printer for tests: each job becomes a PDF file, which can be read and looked at.
#pragma once

#include "platform/printer.h"

#include <QDir>
#include <QImage>
#include <QPdfWriter>
#include <QProcess>
#include <QRegularExpression>
#include <QTemporaryDir>

class PdfPrinter : public Printer {
public:
    std::unique_ptr<QPagedPaintDevice> new_job(QPageLayout::Orientation orientation) override
    {
        const QString path = is_broken ? folder_.filePath("no such folder/job.pdf") : path_of(jobs++);
        auto paper = std::make_unique<QPdfWriter>(path);
        paper->setPageLayout({QPageSize(QPageSize::A4), orientation, QMarginsF(10, 10, 10, 10)});
        return paper;
    }

    // Words and lines; a form feed ends each page.
    QString text(int job) const { return run("pdftotext", {"-layout", path_of(job), "-"}); }
    // Where a word stands on its page, in points.
    QRectF place_of(int job, const QString &word) const
    {
        const QRegularExpression line(R"re(xMin="(.+)" yMin="(.+)" xMax="(.+)" yMax="(.+)">)re" +
                                      QRegularExpression::escape(word) + "<");
        const auto found = line.match(run("pdftotext", {"-bbox", path_of(job), "-"}));
        return QRectF(QPointF(found.captured(1).toDouble(), found.captured(2).toDouble()),
                      QPointF(found.captured(3).toDouble(), found.captured(4).toDouble()));
    }
    // The first page, a pixel for each point.
    QImage page(int job) const
    {
        return QImage::fromData(run("pdftoppm", {"-r", "72", "-png", "-f", "1", "-l", "1", path_of(job)}));
    }

    bool is_broken = false;
    int jobs = 0;

private:
    QString path_of(int job) const { return folder_.filePath(QString("%1.pdf").arg(job)); }

    static QByteArray run(const QString &program, const QStringList &arguments)
    {
        QProcess process;
        process.start(program, arguments);
        process.waitForFinished();
        return process.readAllStandardOutput();
    }

    QTemporaryDir folder_;
    Replaceable<Printer>::StandIn stand_in_{*this};
};
