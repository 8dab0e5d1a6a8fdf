// The fields of an event, as the editor and the dialog for new events show them.
#pragma once

#include "events/event_rules.h"
#include "platform/controls/text_boxes.h"

#include <QComboBox>
#include <QLabel>
#include <optional>

class EventForm : public QWidget {
    Q_OBJECT

public:
    enum class Use { Editor, NewEvent };

    explicit EventForm(Use use, QWidget *parent);

    void show_event(const Event &event, bool kind_is_fixed);
    void show_nothing(); // empty and disabled
    void clear();        // a fixed kind stays; for a new event also who may enter
    void focus_name();   // for the next event: its texts take the place of these

    qint64 eid() const { return eid_; }                             // 0: no event is shown
    bool is_changed() const { return shown_texts() != unchanged_; } // by more than `clear`

    // What is typed, once it has passed the checks. None: the director has been told why.
    std::optional<Event> checked_event();

private:
    Event typed_event() const;
    QStringList shown_texts() const;
    bool check_fields(const Event &event);
    void show_fee_caption();

    const Use use_;
    qint64 eid_ = 0;
    QStringList unchanged_; // the texts when the event was shown or cleared
    bool kind_is_fixed_ = false;

    TextBox *name_;
    QComboBox *singdobs_, *sex_, *type_;
    TextBox *fee_;
    QLabel *fee_caption_;
};
