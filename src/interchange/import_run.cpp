/*
 * Reads a text file into lines, cuts each line into fields and lets the caller's function store
 * them, counting and logging as it goes. A line is refused either by split_line, for its shape, or
 * by the caller's TakeLine, for its content; both ways it ends up in the log and the next line
 * follows.
 */
#include "interchange/import_run.h"

#include "core/names.h"
#include "core/text.h"
#include "platform/text_files.h"

#include <algorithm>

namespace {

QStringList log_of_fault(const LineFault &fault)
{
    QStringList log;
    if (fault.field)
        log << QString("error at field: %1").arg(*fault.field);
    if (fault.text)
        log << "error text: " + *fault.text;
    return log << "error description: " + fault.description;
}

// Spreadsheets put quotes around a value that holds the separator: here is its first part.
bool begins_quoted_value(const QString &field)
{
    return field.startsWith('"') && field.count('"') % 2 != 0;
}

} // namespace

std::optional<ImportFile> read_import_file(const QString &path)
{
    const std::optional<QString> text = read_text(path);
    if (!text)
        return {};
    // The text "a\r\nb\r\n" splits into "a", "b" and "", of which the last is dropped. There is at
    // least one element even for an empty text, so last() is valid, and such a file ends up with
    // no lines.
    QStringList lines = text->split("\r\n");
    if (lines.last().isEmpty()) // the last line break begins no new line
        lines.removeLast();
    return ImportFile{path, lines};
}

QString fault_of(const Finding &finding)
{
    return finding.import_text == "ok" ? QString() : finding.import_text;
}

QString fault_of_placeholder(const QString &name, const QString &label)
{
    switch (placeholder_kind(name)) {
    case Placeholder::Wildcard:
        return label + " cannot contain word 'wildcard'";
    case Placeholder::Qualifier:
        return label + " cannot contain word 'qualifier'";
    case Placeholder::Bye:
        return label + " cannot equal 'bye'";
    default:
        return {};
    }
}

LineFields split_line(const QString &line, const ImportFormat &format)
{
    if (line.contains(QChar::ReplacementCharacter))
        return {{},
                "another program has lost letters of this line,they read " +
                    QString(QChar::ReplacementCharacter)};
    // With 5 fields, "a^b^c^d^e^" and "a^b^c^d^e" both pass, but "a^b^c^d^" is refused with a
    // count of 4: it ends in a separator, so a whole field is missing.
    const auto found = line.count(format.separator);
    const bool lacks_the_last = found == format.fields - 1 && !line.endsWith(format.separator);
    if (found != format.fields && !lacks_the_last)
        return {{}, format.miscounted.arg(found)};
    const QStringList fields = line.split(format.separator);
    // A line with all its separators splits into one part more than it has fields. Text in that
    // part means that a separator within a value has shifted the rest.
    const bool has_text_behind = fields.size() > format.fields && !is_blank(fields.last());
    if (!format.overfull.isEmpty() && (has_text_behind || std::ranges::any_of(fields, begins_quoted_value)))
        return {{}, format.overfull};
    return {fields.first(format.fields), {}};
}

ImportResult import_lines(const ImportFile &file, const ImportFormat &format, const TakeLine &take)
{
    ImportResult result;
    // These three lines are there even without errors, so callers have to go by the count, not by
    // whether the log is empty.
    result.log = {format.name + " file import errors", "file: " + file.path, ""};
    for (const QString &line : file.lines) {
        if (format.skips_blank_lines && is_blank(line))
            continue;
        QStringList reasons;
        if (const auto [fields, refusal] = split_line(line, format); !refusal.isEmpty())
            reasons << refusal;
        else if (const auto fault = take(fields))
            reasons = log_of_fault(*fault);

        if (reasons.isEmpty()) {
            ++result.imported;
            continue;
        }
        ++result.errors;
        result.log << ""
                   << "line: " + line << reasons;
    }
    return result;
}
