// File dialogs for tests: the paths to choose are queued, the titles are read.
#pragma once

#include "shell/file_dialogs.h"

#include <QFileInfo>
#include <deque>

// Each dialog takes one path from the front of the queue, except import_files, which takes all
// that are left.
class ScriptedFileDialogs : public FileDialogs {
public:
    std::optional<FileAnswer> save_as(QWidget *, const SaveRequest &request) override
    {
        offered_names.append(request.default_name);
        return answer(request.title, request.context);
    }
    std::optional<FileAnswer> open(QWidget *, const OpenRequest &request) override
    {
        return answer(request.title, request.context);
    }
    std::optional<FileAnswer> choose_folder(QWidget *, const QString &title, const QString &context) override
    {
        return answer(title, context);
    }
    QList<FileAnswer> import_files(QWidget *, const OpenRequest &request) override
    {
        QList<FileAnswer> all;
        // Ends with the answer that finds the queue empty, and that one notes the title too: two
        // paths leave three titles.
        while (const auto next = answer(request.title, request.context))
            all.append(*next);
        return all;
    }

    std::deque<QString> paths; // none left: the director cancels
    QStringList titles, offered_names;

private:
    std::optional<FileAnswer> answer(const QString &title, const QString &context)
    {
        // Noted before the queue is looked at, so a cancelled dialog counts as shown.
        titles.append(title);
        if (paths.empty())
            return std::nullopt;
        const QFileInfo file(paths.front());
        paths.pop_front();
        // "/tmp/x/key.txt" becomes the name "key.txt", the folder "/tmp/x/" with its slash, and
        // the whole path.
        return FileAnswer{file.fileName(), file.path() + '/', file.filePath(), context};
    }

    // The last member, so it is destroyed before the queue it answers from.
    Replaceable<FileDialogs>::StandIn stand_in_{*this};
};
