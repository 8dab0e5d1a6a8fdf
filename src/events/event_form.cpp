/*
 * Shows an event's name, kind and fee for editing and gives back what was typed once it passes the
 * checks. show_event(), show_nothing() and clear() fill the fields and then record their texts,
 * which is what is_changed() compares with. checked_event() reads the fields, has check_fields()
 * look for errors, and compares the name's words with the kind if the settings ask for it. Nothing
 * is saved here; the caller receives an Event or nothing.
 */
#include "events/event_form.h"

#include "core/box_checks.h"
#include "core/names.h"
#include "core/numbers.h"
#include "core/program.h"
#include "core/text.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/reports.h"

#include <QFormLayout>

EventForm::EventForm(Use use, QWidget *parent)
    : QWidget(parent),
      use_(use),
      name_(new TextBox("Text1", 50, this, Holds::Name)),
      singdobs_(make_choice("Combo3", {"singles", "doubles"}, this)),
      sex_(make_choice("Combo4", {"male", "female", "mixed", "neutral"}, this)),
      type_(make_choice("Combo2", {"players only", "teams only", "either"}, this)),
      fee_(new TextBox("text2", 10, this, Holds::Value)),
      fee_caption_(make_label("fee_caption", "event fee (per player)", this))
{
    name_->setMinimumWidth(220);
    // Measured before show_fee_caption() puts in the shorter text for singles, so the fields do
    // not shift when the choice changes.
    fee_caption_->setMinimumWidth(fee_caption_->sizeHint().width()); // the longer of its two texts
    auto *form = new QFormLayout(this);
    form->setContentsMargins({});
    form->addRow("event name", name_);
    form->addRow("singles/doubles", singdobs_);
    form->addRow("event sex", sex_);
    form->addRow("event type", type_);
    form->addRow(fee_caption_, fee_);
    on(singdobs_, &QComboBox::currentIndexChanged, this, [this] { show_fee_caption(); });
    show_fee_caption();
}

void EventForm::show_fee_caption()
{
    fee_caption_->setText(singdobs_->currentText() == "doubles" ? "event fee (per player)" : "event fee");
}

void EventForm::show_event(const Event &event, bool kind_is_fixed)
{
    const auto choose = [](QComboBox *box, const QString &text) {
        // Stored values may be just the start of a choice: "t" finds "teams only". findText()
        // gives -1 for an unknown value, and max() turns that into the first choice.
        box->setCurrentIndex(std::max(0, box->findText(text, Qt::MatchStartsWith | Qt::MatchCaseSensitive)));
    };
    eid_ = event.eid;
    kind_is_fixed_ = kind_is_fixed;
    setEnabled(true);
    name_->set_value(event.eventname);
    choose(singdobs_, event.singdobs);
    choose(sex_, event.sex);
    choose(type_, event.pte);
    fee_->set_value(number_text(event.fee));
    for (QComboBox *choice : {singdobs_, sex_, type_})
        choice->setEnabled(!kind_is_fixed);
    // Comes after all fields are set, and takes the texts as shown, so a fee that is merely
    // written differently from the stored one is no change.
    unchanged_ = shown_texts();
}

void EventForm::show_nothing()
{
    eid_ = 0;
    // Has to be reset before clear(), which otherwise leaves the three choices as they were.
    kind_is_fixed_ = false;
    clear();
    setEnabled(false);
}

void EventForm::clear()
{
    name_->clear();
    fee_->clear();
    if (!kind_is_fixed_) {
        singdobs_->setCurrentIndex(0);
        sex_->setCurrentIndex(0);
        // The dialog for new events keeps the type, so several events of one type can be typed in
        // a row.
        if (use_ == Use::Editor)
            type_->setCurrentIndex(0);
    }
    unchanged_ = shown_texts();
}

void EventForm::focus_name()
{
    type_next_record(*name_);
}

std::optional<Event> EventForm::checked_event()
{
    const Event event = typed_event();
    if (!check_fields(event))
        return {};
    // The word check is optional and runs last, on an event that is otherwise acceptable.
    if (!program().config.on("evt.checkerror"))
        return event;
    const QStringList contradictions =
        check_event_names(0, trim_blanks(event.eventname), event.sex, event.singdobs);
    if (contradictions.isEmpty())
        return event;
    name_->type_anew();
    rest_before_keys([&] { view_report(window(), contradictions, "event error check"); });
    return {};
}

// The draw fields keep their defaults, as the form does not show them: insert_event() sets the
// draw type and points itself, and save_event() does not write them.
Event EventForm::typed_event() const
{
    Event event;
    event.eid = eid_;
    event.eventname = name_->value();
    event.singdobs = singdobs_->currentText();
    event.sex = sex_->currentText();
    event.pte = type_->currentText().left(1);
    event.fee = fee_of_text(fee_->value());
    return event;
}

QStringList EventForm::shown_texts() const
{
    return {name_->value(), singdobs_->currentText(), sex_->currentText(), type_->currentText(),
            fee_->value()};
}

bool EventForm::check_fields(const Event &event)
{
    // A fixed kind is not tested, because its choices are disabled and the user could not resolve
    // the conflict.
    if (const QString conflict = kind_conflict(event); !kind_is_fixed_ && !conflict.isEmpty()) {
        show_message(conflict);
        return false;
    }
    if (!require_value(*name_) || !validate_chars(CharClass::SystemDisallowEventName, *name_) ||
        !validate_double(*fee_))
        return false;
    // The event carries its own `eid`, so an edited event does not clash with its own stored name.
    if (is_event_name_taken(program().db, event)) {
        name_->type_anew();
        show_message(use_ == Use::NewEvent ? "already have an event of this name"
                                           : "already have an event named " + event.eventname);
        return false;
    }
    return true;
}
