// The dialogs that name files and folders. A test puts a scripted object in their place.
#pragma once

#include "platform/replaceable.h"

#include <QList>
#include <QString>
#include <QStringList>
#include <QWidget>
#include <optional>

struct FileAnswer {
    QString name, folder, path, context; // the folder ends in a separator
};
struct SaveRequest {
    QString title;
    QStringList extensions;
    QString default_name, context;
};
struct OpenRequest {
    QString title;
    QStringList extensions;
    QString context;
};

// Modal over the caller. Cancel gives no answer and stores nothing; OK keeps the folder for the next time.
class FileDialogs {
public:
    virtual ~FileDialogs() = default;
    virtual std::optional<FileAnswer> save_as(QWidget *caller, const SaveRequest &request);
    virtual std::optional<FileAnswer> open(QWidget *caller, const OpenRequest &request);
    virtual std::optional<FileAnswer> choose_folder(QWidget *caller, const QString &title,
                                                    const QString &context);
    virtual QList<FileAnswer> import_files(QWidget *caller, const OpenRequest &request);
};

inline FileDialogs &file_dialogs()
{
    return Replaceable<FileDialogs>::get();
}
