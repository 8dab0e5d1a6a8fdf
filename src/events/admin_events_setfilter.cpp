/*
 * Turns a filter text into choice boxes and back. The constructor parses the text and ties each
 * box to a field of EventFilter; get_filter() walks the same ties to build the new text, so a
 * further box needs just one more add() call here.
 */
#include "events/admin_events_setfilter.h"

#include "platform/controls/make.h"

#include <QFormLayout>

AdminEventsSetfilter::AdminEventsSetfilter(QWidget *caller, const QString &filter)
    : Dialog("admin_events_setfilter", "events  filter", caller)
{
    const EventFilter shown = parse_event_filter(filter);
    auto *form = new QFormLayout;
    const auto add = [&](const char *name, const QString &caption, QString EventFilter::*field,
                         const QStringList &texts) {
        QComboBox *box = make_choice(name, texts, this);
        // findText() gives -1 for a text the box doesn't offer; max() turns that into the first
        // entry.
        box->setCurrentIndex(std::max(0, box->findText(shown.*field, Qt::MatchExactly)));
        form->addRow(caption, box);
        choices_.push_back({field, box});
    };
    add("Combo3", "singles/doubles", &EventFilter::singdobs, {"*", "singles", "doubles"});
    add("Combo4", "event sex", &EventFilter::sex, {"*", "male", "female", "mixed", "neutral"});
    add("Combo2", "event type", &EventFilter::type, {"*", "players only", "teams only", "either"});
    add("Combo5", "draw done", &EventFilter::draw, {"*", "draw done", "draw not done"});
    add("Combo1", "has entries (slowest)", &EventFilter::entries, {"*", "has entries", "has no entries"});
    add("Combo6", "order by", &EventFilter::order, {"event number", "drawdone", "event name"});

    QPushButton *ok = make_main_button("Command1", "ok", this, [this] { accept(); });
    lay_out(form, {make_button("Label6", "everything", this, [this] { set_everything(); }), ok,
                   make_button("Command2", "close", this, [this] { reject(); })});
    ok->setFocus();
}

void AdminEventsSetfilter::set_everything()
{
    // Index 0 is "*" in the boxes that narrow the list. The order box has no such entry and hides
    // no events, so it keeps its choice.
    for (const Choice &choice : choices_)
        if (choice.field != &EventFilter::order)
            choice.box->setCurrentIndex(0);
}

QString AdminEventsSetfilter::get_filter() const
{
    EventFilter filter;
    for (const Choice &choice : choices_)
        filter.*choice.field = choice.box->currentText();
    return event_filter_text(filter);
}

std::optional<QString> ask_event_filter(QWidget *caller, const QString &filter)
{
    AdminEventsSetfilter dialog(caller, filter);
    // No value means the old filter was not replaced, which differs from a returned filter that
    // lets everything through.
    if (dialog.exec() != QDialog::Accepted)
        return {};
    return dialog.get_filter();
}
