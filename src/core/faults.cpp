/*
 * Words why a record was refused: `field_fault` tells a blank field from a wrong one, which it
 * quotes through `quoted_field`, and `record_fault` puts the record's number and text in front.
 */
#include "core/faults.h"

#include "core/text.h"

QString quoted_field(const QString &field)
{
    constexpr qsizetype longest = 60;
    return '"' + (field.size() > longest ? field.left(longest) + "..." : field) + '"';
}

QString field_fault(const QString &name, const QString &field)
{
    return is_blank(field) ? name + " is missing" : name + " cannot be " + quoted_field(field);
}

QString record_fault(qsizetype number, const QString &record, const QString &fault)
{
    return QString("record %1, ").arg(number) + record + ": " + fault;
}
