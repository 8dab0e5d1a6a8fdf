/*
 * Cuts a long text into pieces and sends them one request after another. The text is first reduced
 * to the service's characters, so what arrives can differ from what was typed. lost_characters
 * works out that difference with the same nearest_windows_1252.
 */
#include "online/text_upload.h"

#include "platform/windows_1252.h"

QString upload_text(Program &program, const QString &command, const Parameters &parameters,
                    const QString &text, const Status &status)
{
    constexpr int batch_length = 1500; // of the text as it is, before it becomes an address
    // In the service's characters none consists of two, which a cut could part.
    const QString sent = from_windows_1252(nearest_windows_1252(text));
    Parameters of_upload = parameters;
    // Taken once, before the loop: the shared sequence marks the batches as one upload.
    of_upload.emplace_back("sequence", program.make_request_sequence());
    int batch = 1;
    // 3200 characters go as 1500, 1500 and 200, with cnt 1 to 3; an empty text sends nothing and
    // counts as done.
    for (qsizetype at = 0; at < sent.size(); at += batch_length) {
        Parameters of_batch = of_upload;
        of_batch.emplace_back("cnt", QString::number(batch));
        of_batch.emplace_back("data", sent.mid(at, batch_length));
        const ServiceAnswer answer = ask_for_default_account(program, command, of_batch, status);
        if (!answer.refusal.isEmpty())
            return answer.refusal;
        ++batch;
        if (status)
            status("uploading batch " + QString::number(batch));
    }
    return {};
}

QString lost_characters(const QString &typed, const QString &left_out)
{
    QStringList dropped, replaced;
    // Composed first, so that a letter typed with a separate accent is judged as the one character
    // it forms.
    for (const char32_t code : typed.normalized(QString::NormalizationForm_C).toStdU32String()) {
        const QString character = QString::fromUcs4(&code, 1);
        if (left_out.contains(character))
            dropped << character;
        else if (character != "?" && nearest_windows_1252(character) == "?")
            replaced << character;
    }
    dropped.removeDuplicates();
    replaced.removeDuplicates();
    QString told;
    if (!dropped.isEmpty())
        told += "\nleft out,the service can't take them: " + dropped.join(' ');
    if (!replaced.isEmpty())
        told += "\nreplaced by ?,the service doesn't know them: " + replaced.join(' ');
    return told;
}
