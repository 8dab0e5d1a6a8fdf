/*
 * Shows the entry limits in two columns of the same build, of which the local one can be edited.
 * LimitsColumn turns its boxes into EntryLimits and back, and LimitsPage carries these values
 * between the columns, the database and the service. Saving validates the local column before
 * writing it. An upload saves, sends and then copies local to online, while a refresh changes the
 * online column and leaves the local one alone.
 */
#include "online/details/limits_page.h"

#include "core/box_checks.h"
#include "core/text.h"
#include "online/check_account.h"
#include "online/wait_for_service.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"

#include <algorithm>

LimitsColumn::LimitsColumn(const QString &heading, const Names &names, QWidget *parent) : QWidget(parent)
{
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(new QLabel(heading));
    const char *captions[] = {"max events", "max events (singles)", "max events (doubles)",
                              "max events (mixed)"};
    // The captions, the names, value() and set_value() share one order: total, singles, doubles,
    // mixed. Names has one entry more than there are boxes, and names.back() at index 4 goes to
    // the check box.
    for (size_t at = 0; at < boxes_.size(); ++at) {
        boxes_[at] = new TextBox(names[at], 9, this, Holds::Value); // always small enough for a number
        boxes_[at]->setMaximumWidth(120);
        rows->addWidget(new QLabel(captions[at]));
        rows->addWidget(boxes_[at]);
    }
    mixed_are_doubles_ = make_check_box(names.back(), "consider mixed events as doubles events", this);
    rows->addWidget(mixed_are_doubles_);
    rows->addStretch();
}

EntryLimits LimitsColumn::value() const
{
    return {boxes_[0]->value(), boxes_[1]->value(), boxes_[2]->value(), boxes_[3]->value(),
            mixed_are_doubles_->isChecked()};
}

QStringList LimitsColumn::texts() const
{
    // The binding takes the members in the order EntryLimits declares them, so a member moved
    // there must move here, too. The flag becomes "1" or "0".
    const auto [maxevents, scnti, dcnti, xcnti, xdcnti] = value();
    return {maxevents, scnti, dcnti, xcnti, QString::number(xdcnti)};
}

void LimitsColumn::set_value(const EntryLimits &limits)
{
    boxes_[0]->set_value(limits.maxevents);
    boxes_[1]->set_value(limits.scnti);
    boxes_[2]->set_value(limits.dcnti);
    boxes_[3]->set_value(limits.xcnti);
    mixed_are_doubles_->setChecked(limits.xdcnti);
}

void LimitsColumn::set_read_only()
{
    for (TextBox *box : boxes_)
        box->setReadOnly(true);
    // A check box has no read-only state in Qt, so it is disabled instead.
    mixed_are_doubles_->setEnabled(false);
}

bool LimitsColumn::validate_maxevents()
{
    // All blanks are filled before the first check: "4", "", "2", "" becomes "4", "0", "2", "0".
    // The zeros stay even if a box is then refused, and the checking stops at the first refusal.
    for (TextBox *box : boxes_)
        if (is_blank(box->value()))
            box->set_value("0");
    return std::all_of(boxes_.begin(), boxes_.end(), [](TextBox *box) { return validate_integer(*box); });
}

LimitsPage::LimitsPage(const EntryLimits &local, const EntryLimits &online)
    : local_(new LimitsColumn("local", {"maxevents", "scnti", "dcnti", "xcnti", "Check2"}, this)),
      online_(new LimitsColumn("online", {"imaxevents", "iscnti", "idcnti", "ixcnti", "iCheck1"}, this))
{
    local_->set_value(local);
    online_->set_value(online);
    online_->set_read_only();

    auto *columns = new QHBoxLayout;
    columns->addWidget(local_);
    columns->addWidget(online_);
    auto *rows = new QVBoxLayout(this);
    rows->addLayout(columns, 1);
    rows->addLayout(
        row_of({make_main_button("Command27", "save locally", this, [this] { emit save_wanted(); }),
                make_button("Command26", "upload", this, [this] { upload(); }),
                make_button("Command28", "refresh", this, [this] { refresh(); })}));
    note_stored();
}

bool LimitsPage::store()
{
    if (!local_->validate_maxevents())
        return false;
    // Read after the validation, to include the zeros it may have put into blank boxes.
    save_limits(program().db, local_->value());
    return true;
}

void LimitsPage::upload()
{
    if (!check_account_settings() || !save())
        return;
    // The boxes are read after the save, so a limit left blank goes to the service as "0", as it
    // went to the database.
    if (!wait_for_service([this] { return upload_limits(program(), local_->value()); }))
        return;
    // The service has just accepted these values, so they are shown as online without asking for
    // them again.
    online_->set_value(local_->value());
    show_done();
}

void LimitsPage::refresh()
{
    if (!check_account_settings())
        return;
    const auto answer = wait_for_service([] { return ask_for_limits(program()); });
    if (!answer)
        return;
    // confirm_limits() also stores the answer, which is how the online column can be filled the
    // next time the window opens.
    online_->set_value(confirm_limits(program(), answer->data));
    show_done();
}
