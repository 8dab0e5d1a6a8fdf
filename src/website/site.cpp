#include "website/site.h"

#include "platform/text_files.h"

void Site::write(const QString &file, const QStringList &lines) const
{
    if (!listbox_to_file(lines, folder_ + file))
        throw FileError("cannot write " + file);
    note(file);
}
