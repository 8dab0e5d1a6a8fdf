// What comes of reading a file from outside, and why it was refused, in words for the director.
#pragma once

#include <QString>
#include <optional>

struct Fault {
    QString text;
};

// An answer, or the reason why there is none.
template <class T>
class OrFault : public std::optional<T> {
public:
    OrFault(T answer) : std::optional<T>(std::move(answer)) {}
    OrFault(Fault fault) : fault_(std::move(fault.text)) {}

    const QString &fault() const { return fault_; }

private:
    QString fault_;
};

// In quotation marks. A foreign file may have a whole book in one field: then its beginning.
QString quoted_field(const QString &field);

// Of a field that doesn't hold what belongs there, such as "the fee".
QString field_fault(const QString &name, const QString &field);

inline const QString too_many_fields = "it has too many fields";

// Records are counted from 1, the header among them: where each has a line, this is its number.
QString record_fault(qsizetype number, const QString &record, const QString &fault);
