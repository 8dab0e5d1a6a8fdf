#include "interchange/entries_layout.h"

#include "core/names.h"
#include "platform/windows_1252.h"

#include <cmath>

namespace {

struct SexLetter {
    const char *letter, *sex;
};
constexpr SexLetter sex_letters[] = {{"m", "male"}, {"f", "female"}, {"x", "mixed"}, {"n", "neutral"}};

} // namespace

bool is_id(const QString &field)
{
    bool is_number = false;
    const double number = field.toDouble(&is_number);
    constexpr double beyond_64_bits = 0x1p63;
    return is_number && std::abs(number) < beyond_64_bits && std::trunc(number) == number;
}

const QStringList &entries_file_marks()
{
    static const QStringList marks = {entries_header_mark, event_record.mark, player_record.mark,
                                      entry_record.mark, "no_error"};
    return marks;
}

QString text_of_left_out(int entries, const QString &missing)
{
    return QString("%1 entries left out,%2 not found").arg(entries).arg(missing);
}

QString letter_of_event_sex(const QString &sex)
{
    for (const SexLetter &known : sex_letters)
        if (sex == known.sex)
            return known.letter;
    return sex;
}

QString event_sex_of_letter(const QString &letter)
{
    for (const SexLetter &known : sex_letters)
        if (letter == known.letter)
            return known.sex;
    return letter;
}

QString sex_of_person(const QString &text)
{
    const QString sex = name_key(text);
    return sex == "m" || sex == "f" ? event_sex_of_letter(sex) : sex;
}

QString name_online(const QString &name)
{
    return single_blanks(from_windows_1252(nearest_windows_1252(name)));
}

QString event_name_online(const QString &name)
{
    return name_online(QString(name).replace(',', ' '));
}
