// What every page of the tournament's details has: it knows what was typed since it was loaded or stored.
#pragma once

#include "platform/message_box.h"

#include <QStringList>
#include <QWidget>

class DetailsPage : public QWidget {
    Q_OBJECT

public:
    virtual bool has_typed_work() const { return texts() != stored_; } // that mustn't go without a question

    bool save() // false: a check refused, and the director knows why
    {
        if (!store())
            return false;
        note_stored();
        return true;
    }

signals:
    void save_wanted(); // "save locally"

protected:
    virtual QStringList texts() const = 0; // of all that can be typed or chosen
    virtual bool store() = 0;
    void note_stored() { stored_ = texts(); }
    static void tell_uploaded(const QString &lost_characters)
    {
        lost_characters.isEmpty() ? show_done() : show_message("ok" + lost_characters);
    }
    const QStringList &stored_texts() const { return stored_; }

private:
    QStringList stored_;
};
