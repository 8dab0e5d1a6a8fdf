/*
 * Runs the page on which players' payments are loaded, booked and totalled. read_list takes lines
 * and totals from the database for list_ and totals_; record and save_amount write bookings to it,
 * and show_payments then brings the list up to date. account_ holds the player on whom a typed
 * amount is booked, while record works on the lines selected in list_, so the two are kept apart
 * and account_ is cleared when its player is no longer the one meant. Filters, sorting and the
 * criterion live in the program's settings and are read from there at every load.
 */
#include "payments/payments.h"

#include "core/box_checks.h"
#include "core/losses.h"
#include "core/numbers.h"
#include "core/setting_box.h"
#include "core/text.h"
#include "payments/accounts.h"
#include "payments/bills.h"
#include "payments/charges.h"
#include "payments/payments_compile.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/counts.h"
#include "platform/controls/key_command.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "players/players_fs_small.h"
#include "shell/list_menu.h"
#include "shell/notices.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QGridLayout>

namespace {

// The titles stand where the tab stops put the fields of payment_line: the first at 0, the second
// at 50 and so on to 200. A column that is added or moved there has to be moved here too.
WideListShape payments_columns()
{
    return {.list_name = "List1",
            .heading_name = "Label3",
            .tab_stops = {50, 100, 150, 200, 250},
            .titles = {{"bill", 0}, {"paid", 50}, {"mustpay", 100}, {"state", 150}, {"player", 200}},
            .heading_tip = {},
            .key = {},
            .key_opens = WideListShape::KeyOpens::ByAnyClick,
            .jump = 0};
}

// Both headers name the fields in the order in which payment_line joins them. The viewed one is
// spaced out with blanks, the saved and printed one has tabs like the lines themselves.
ListReport list_report()
{
    // title is initialised before header within the one declaration, so header can already build
    // on it.
    const QString title = "payments\r\n", header = title + "bill\tpaid\tnotpaid\tstate\tplayer";
    const QString viewed_header =
        title + "bill                paid               mustpay         state               player";
    return {.viewed = {"payments", "payments.txt", viewed_header},
            .saved_name = "payments.txt",
            .saved_header = header,
            .printed_header = header};
}

// Of a button, say, and the key that does the same.
QLayout *column_of(const std::vector<QWidget *> &controls)
{
    // The layout is made without a parent; the row takes it over when the caller passes it to
    // addLayout.
    auto *column = new QVBoxLayout;
    column->setSpacing(0);
    for (QWidget *control : controls)
        column->addWidget(control, 0, Qt::AlignHCenter);
    // The stretch takes up the height that is left, so columns with one control and with two line
    // up at the top.
    column->addStretch();
    return column;
}

// It merely shows which key to press. The keys themselves are bound in the constructor with
// on_key.
QLabel *make_key_label(const char *name, const QString &key, const QString &tip, QWidget *parent)
{
    QLabel *label = make_label(name, key, parent);
    label->setToolTip(tip);
    return label;
}

// The state becomes part of a setting's name: "neg" gives "payments.neg". read_list asks for the
// same three names, so a state renamed here must be renamed there.
Switch *make_filter(const char *state, QWidget *parent)
{
    return make_setting_switch(state, {}, Switch::Look::Filter, QString("payments.") + state, parent);
}

// A place in payment_criteria, stored by compile.
qint64 criterion()
{
    return program().config.number("payments.opt");
}

// The list must not be empty, as a single loss is read from lost[0]. record asks only when it has
// found at least one.
QString question_before_losing(const std::vector<Balance> &lost)
{
    if (lost.size() > 1)
        return "This will change " + Losses().add(std::ssize(lost), "payment").text() + ",continue?";
    // One arg call with both texts fills the two places in a single pass, so a percent sign and
    // digit within a player's name stay as they are.
    return QString("This will take away the %1 that %2 has paid,continue?")
        .arg(number_text(lost[0].paid), lost[0].player);
}

} // namespace

// Members are initialised in the order of their declaration, so columns_ exists when list_ is
// taken from it. The functions that make the rows place controls which the initialiser list has
// already made.
Payments::Payments(QWidget *parent)
    : FeatureWindow(parent),
      over_(make_filter("neg", this)),
      in_full_(make_filter("pif", this)),
      outstanding_(make_filter("ob", this)),
      total_(make_label("total", {}, this)),
      listed_(make_label("lbcnt", {}, this)),
      criterion_(make_label("Label1", {}, this)),
      currency_(make_label("Label10", {}, this)),
      columns_(new WideList(payments_columns(), this)),
      list_(columns_->list()),
      totals_(new PrintableText({"Text1", "Command13", "Command12", "Command11"}, 5, this)),
      menu_(new CommandMenu("Combo1", "select...", this)),
      hold_(make_setting_switch("Label27", "hfr", Switch::Look::Flag, "payments_hfr", this)),
      account_(new AccountView(this)),
      amount_(new TextBox("Text3", 12, this, Holds::Value))
{
    setObjectName("payments");
    add_commands();
    auto *rows = new QVBoxLayout(this);
    rows->addLayout(make_top_row());
    rows->addLayout(make_terms_row());
    rows->addWidget(columns_, 1);
    rows->addLayout(make_middle_row());
    rows->addWidget(account_, 1);
    account_->add_beneath_amounts(make_amount_row());

    // Counted from 0: bill, paid, mustpay and state come before it.
    list_->set_searched_column(4); // the names
    // Enter would book on whoever was chosen before.
    on(list_, &LineList::nothing_found, this, [this] {
        list_->selectionModel()->clear();
        account_->clear();
    });
    on(list_, &LineList::line_clicked, this, [this](int line) {
        // The comparison must precede show_account, which changes the player in account_. A second
        // click on the same player leaves the typed amount marked as unsaved, so go_on_with_amount
        // still returns to it.
        if (list_->id(line) != account_->pid())
            amount_->setModified(false); // it was meant for the player before
        show_account(list_->id(line));
    });
    // Books on the selected lines, not on the player in account_. With the default AskAbout it
    // asks first only if several payments would be lost.
    on_key(list_, {Qt::Key_Return, Qt::Key_Enter}, [this] { record(Paid::InFull); });
    // Backspace may be meant for a typo in a name, which has led to another player.
    on_key(list_, {Qt::Key_Backspace}, [this] { record(Paid::Nothing, AskAbout::EvenOne); });
    // An amount typed right after the click on a player. The list would look for a line that begins with it.
    on_typed(list_, "0123456789.,-", [this](const QString &typed) {
        // The key went to the list, so its character is put into the box by hand.
        amount_->type_anew();
        amount_->insert(typed);
    });
    on_key(amount_, {Qt::Key_Return, Qt::Key_Enter}, [this] { save_amount(); });
    show_lines_on_right_click(list_, [] { return list_report().viewed; });

    const Changes &changes = program().changes;
    // A page on which nothing has been loaded stays empty. The account is tested as well, because
    // a player can be on show although the filters leave no lines.
    on(&changes, &Changes::players_changed, this, [this] {
        if (list_->count() > 0 || account_->pid())
            load_again();
    });
    on(&changes, &Changes::entries_changed, this, [this] { renew_texts(); });
    on(&changes, &Changes::events_changed, this, [this] { renew_texts(); }); // entries go with their event
    on(&changes, &Changes::drawn_events_changed, this, [this] { renew_texts(); });
    on(&changes, &Changes::tournament_changed, this, [this] {
        // The currency goes first: loadpayments builds the totals, and their last line is copied
        // from this label.
        refresh_currency();
        loadpayments();
    });
}

// Empties the page without reading the players. Until something is loaded, players_changed finds
// neither lines nor an account and leaves it empty.
void Payments::prepare()
{
    account_->clear();
    list_->clear();
    show_totals({});
    refresh_currency();
    criterion_->setText(payments_opt_str(criterion()));
}

void Payments::about_to_show()
{
    if (list_->count() > 0)
        go_on_with_amount();
}

// An amount is typed next. One that was typed before the look elsewhere waits for Enter, which in the list
// would book the whole bill, or for another one in its place.
void Payments::go_on_with_amount()
{
    // It takes both a player on show and an amount typed but not yet booked; a pid of 0 means no
    // player. In any other case the list gets the focus, to choose somebody.
    account_->pid() && amount_->isModified() ? amount_->type_anew() : list_->setFocus();
}

// --- the page, from top to bottom ------------------------------------------------------------------------

QLayout *Payments::make_top_row()
{
    QPushButton *load = make_main_button("Command4", "load", this, [this] { loadpayments(); });
    load->setToolTip("load payments");
    QPushButton *compile_bills = make_button("Command5", "compile...", this, [this] { compile(); });
    compile_bills->setToolTip("recompile payments");

    auto *counts = new Counts(this);
    counts->add(over_, "op")->setToolTip("overpaid");
    counts->add(in_full_, "pif")->setToolTip("paid in full");
    counts->add(outstanding_, "ob")->setToolTip("outstanding balance");
    counts->add(total_, "total")->setToolTip("total");
    counts->add(listed_, "cnt")->setToolTip("total");

    auto *row = new QHBoxLayout;
    row->addWidget(load);
    row->addWidget(compile_bills);
    row->addStretch();
    row->addWidget(counts);
    // The report is handed over as a function, so it is put together when the menu asks for it and
    // not while the page is being built.
    row->addWidget(new ListMenu(
        "Combo20", ListMenu::Use::Standing,
        [this] {
            return ReportedList{list_, list_report()};
        },
        this));
    return row;
}

QLayout *Payments::make_terms_row()
{
    // With its own width ignored, the label gets what the stretch of 1 below leaves over for it.
    currency_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed); // a long one must not widen the page
    auto *row = new QHBoxLayout;
    row->setSpacing(0);
    row->addWidget(make_label("Label9", "current payment criteria=", this));
    row->addWidget(criterion_);
    row->addSpacing(12);
    row->addWidget(currency_, 1);
    return row;
}

QLayout *Payments::make_middle_row()
{
    QPushButton *in_full = make_small_button("Command1", "pif", "set selected to paid in full", this,
                                             [this] { record(Paid::InFull); });
    QPushButton *nothing = make_small_button("Command3", "snp", "set selected to nothing paid", this,
                                             [this] { record(Paid::Nothing); });

    hold_->setToolTip("hold full refresh");
    hold_->setSizePolicy(QSizePolicy::Fixed, QSizePolicy::Fixed);

    // The place of a choice is what is stored and later passed on as sorted_by: 0 bill, 1 paid, 2
    // mustpay, 3 player. The order of these texts must stay that of the columns in
    // payments_list.cpp.
    QComboBox *order =
        make_choice("Combo2", {"sort by bill", "sort by paid", "sort by mustpay", "sort by player"}, this);
    // keep_setting comes before the handler that loads, so the new choice is stored by the time
    // read_list asks for it. activated is emitted for the user's choice and not by
    // setCurrentIndex, so restoring the stored one loads nothing.
    keep_setting(order, &QComboBox::activated, "payments.sort2",
                 [order](int stored) { order->setCurrentIndex(stored); });
    on(order, &QComboBox::activated, this, [this] { loadpayments(); });
    QCheckBox *descending = make_setting_box("Check1", "desc", "payments.sort1", this);
    on(descending, &QCheckBox::clicked, this, [this] { loadpayments(); });

    auto *all = new SelectAll(list_, this);
    // With all lines selected, no single player is meant any more, and a typed amount must not go
    // to the one shown before.
    on(all, &SelectAll::selected, this, [this] { account_->clear(); });

    auto *row = new QHBoxLayout;
    row->setSpacing(4);
    row->addWidget(totals_, 1);
    row->addLayout(column_of({menu_}));
    row->addLayout(column_of({in_full, make_key_label("Label12", "enter", "enter key", this)}));
    row->addLayout(column_of({nothing, make_key_label("Label14", "del", "back arrow delete", this)}));
    row->addLayout(column_of({hold_}));
    row->addLayout(column_of({order, descending}));
    row->addLayout(column_of({all}));
    return row;
}

void Payments::add_commands()
{
    menu_->add_command("make payments file", [this] { make_payments_file(); });
    menu_->add_command("player details", [this] { return show_details(); });
    // A search can move the selection, so the account is checked against it before the focus is
    // handed on.
    menu_->add_command("search", [this] {
        search(this, *list_);
        if (list_->first_selected() < 0) // in vain: the next amount isn't for the player before
            account_->clear();
        go_on_with_amount();
    });
}

QLayout *Payments::make_amount_row()
{
    QPushButton *save =
        make_small_button("Command2", "save", "hit return key to save", this, [this] { save_amount(); });
    auto *row = new QHBoxLayout;
    row->setSpacing(3);
    row->addWidget(make_label("Label18", "add/subtract (+/-)", this));
    row->addWidget(amount_);
    row->addWidget(save);
    row->addWidget(make_key_label("Label15", "enter", "enter key", this));
    amount_->setFixedWidth(amount_->fontMetrics().averageCharWidth() * 12);
    return row;
}

// --- the list --------------------------------------------------------------------------------------------

void Payments::loadpayments()
{
    // Starts afresh: read_list clears the account, and unlike load_again this does not bring it
    // back.
    list_->set_lines(read_list());
}

void Payments::load_again()
{
    // The pid has to be kept here, since read_list clears account_ on its way.
    const qint64 shown = account_->pid();
    list_->reload(read_list());
    // A filter or the change itself may have taken the player off the list. His account then stays
    // cleared.
    if (list_->line_of(shown) >= 0)
        show_account(shown);
}

// An error while they are read leaves everything as it was.
std::vector<Line> Payments::read_list()
{
    const Config &config = program().config;
    // The query comes before the first change to the page, and the callers replace the lines only
    // with what is returned. An exception thrown here therefore passes by the clearing below.
    PaymentsList list = list_payments(program().db, {.in_full = config.on("payments.pif"),
                                                     .outstanding = config.on("payments.ob"),
                                                     .over = config.on("payments.neg"),
                                                     .sorted_by = config.number("payments.sort2"),
                                                     .descending = config.on("payments.sort1")});
    account_->clear();
    show_totals(list);
    // A member of a local is not moved by a plain return, so without std::move all lines would be
    // copied. show_totals counts them and has to run before they are gone.
    return std::move(list.lines);
}

// The filters do not affect the counts of the states or total_, while listed_ counts the lines
// that they let through. If they hide all of 20 players, the page shows 20 and 0, and the texts of
// the totals are left out.
void Payments::show_totals(const PaymentsList &list)
{
    const BalanceTotals &totals = list.totals;
    Counts::show_count(over_, totals.over);
    Counts::show_count(in_full_, totals.in_full);
    Counts::show_count(outstanding_, totals.outstanding);
    Counts::show_count(total_, totals.players);
    Counts::show_count(listed_, static_cast<int>(list.lines.size()));
    totals_->show_lines(list.lines.empty() ? QStringList() : totals_text(totals));
}

// The old bills are counted against the stored criterion, so compile must store a new one before
// it loads.
QStringList Payments::totals_text(const BalanceTotals &totals) const
{
    return QStringList("total bill=" + number_text(totals.bill))
           << old_bills_line(count_old_bills(program().db, criterion()))
           << "total paid by players=" + number_text(totals.paid)
           << "total players must pay=" + number_text(totals.must_pay) << currency_->text();
}

void Payments::renew_totals()
{
    // The totals are summed before the filters apply, so a choice with no filter on yields the
    // right ones. The lines that come with them are dropped.
    if (list_->count() > 0)
        totals_->show_lines(totals_text(list_payments(program().db, {}).totals));
}

void Payments::renew_texts()
{
    renew_totals();
    // Calling show_account for the same player reads his balance and statement again.
    if (const qint64 pid = account_->pid())
        show_account(pid);
}

void Payments::refresh_currency()
{
    currency_->setText(currency_line(program().db));
}

// --- bills and payments ----------------------------------------------------------------------------------

void Payments::compile()
{
    const std::optional<int> chosen = choose_payment_criterion(this, criterion());
    if (!chosen)
        return;
    const QString text = payments_opt_str(*chosen);
    // Declared outside the block because the block ends the busy pointer, which should be gone
    // before a message waits for the user.
    bool has_bills = false;
    {
        const BusyPointer busy;
        has_bills = compile_bills(program().db, *chosen);
        // Stored after the bills are made, so that an exception from compile_bills leaves the
        // earlier criterion in the setting and on the label. It must come before loadpayments,
        // whose totals read it back.
        program().config.note("payments.opt", QString::number(*chosen));
        criterion_->setText(text);
        loadpayments();
    }
    has_bills ? show_done() : show_message("no players meet compile criteria of " + text);
}

void Payments::record(Paid paid, AskAbout ask_about)
{
    // The ids are copied now because the list may be reloaded before they have all been used.
    const std::vector<qint64> pids = list_->selected_ids();
    if (pids.empty())
        return show_message("select players");
    // Asked before set_paid, while the amounts that would go are still stored.
    const std::vector<Balance> lost = lost_payments(program().db, pids, paid);
    // One lost payment is asked about under EvenOne but not under Several; two are asked about
    // under both.
    const bool is_asked = ask_about == AskAbout::EvenOne ? !lost.empty() : lost.size() > 1;
    if (is_asked && !confirm(question_before_losing(lost)))
        return;
    const BusyPointer busy;
    // The account on show is about to be out of date, and an amount typed next would go to that
    // player.
    account_->clear();
    set_paid(program().db, pids, paid);
    show_payments(pids);
    // With nothing selected, another Enter brings the message "select players" and does not book
    // again.
    list_->select_all(false);
}

void Payments::save_amount()
{
    // Kept in a local, since the reload in show_payments clears account_ and sel_pid needs the
    // player afterwards.
    const qint64 pid = account_->pid();
    if (!pid) { // he is chosen next
        list_->setFocus();
        return show_message("select player account");
    }
    amount_->setFocus(); // Enter on a clicked "save" would book the same amount again
    // An empty box counts as 0 and passes through the same steps as a typed amount.
    if (is_blank(amount_->value()))
        amount_->set_value("0");
    if (!validate_signed_double(*amount_))
        return;
    const double amount = round3(trim_blanks(amount_->value()).toDouble());
    // The box shows the rounded amount, which is the one that gets booked.
    amount_->set_value(number_text(amount));
    // When the payment is refused, nothing is reloaded and the account stays on show, so the
    // amount can be put right.
    if (!add_payment(program().db, pid, amount)) {
        amount_->type_anew();
        return show_message("cannot have less than zero amount paid?");
    }
    const BusyPointer busy;
    show_payments({pid});
    sel_pid(pid);
    amount_->selectAll(); // the next amount is typed in its place
}

void Payments::show_payments(const std::vector<qint64> &pids)
{
    // Without hold the list is read anew, so filters and sorting apply at once. With hold, lines
    // are replaced where they stand: if just the outstanding are listed, a player who now pays in
    // full keeps his line, with the new state, until the next load.
    if (!hold_->is_on())
        return list_->reload(read_list());
    for (const qint64 pid : pids) {
        const int line = list_->line_of(pid); // none: an earlier amount took the player off the list
        const auto player = balance_of(program().db, pid);
        // Where balance_of finds nobody, the old line is left as it is.
        if (line >= 0 && player)
            list_->replace_line(line, payment_line(*player));
    }
    renew_totals();
}

// --- one player ------------------------------------------------------------------------------------------

void Payments::sel_pid(qint64 pid)
{
    const int line = list_->line_of(pid);
    list_->choose(line);
    // With no line to choose, the account is filled straight from the database. That sets
    // account_'s player again, so a correcting amount can be booked on him.
    if (line < 0)
        show_account(pid); // a refund that was mistyped can still be put right
}

void Payments::show_account(qint64 pid)
{
    const BusyPointer busy;
    account_->clear();
    // If there is no balance for the pid, the account stays cleared and save_amount will ask for a
    // player.
    if (const auto player = balance_of(program().db, pid))
        account_->show_account(*player, account_statement(program().db, *player, criterion()));
}

CommandMenu::After Payments::show_details()
{
    // The selection is tested first because current_id below needs a line to speak of.
    if (list_->first_selected() < 0) {
        show_message("select player");
        return CommandMenu::After::Stay;
    }
    PlayersFsSmall::init3(list_->current_id());
    go_on_with_amount();
    return CommandMenu::After::Rest;
}

void Payments::make_payments_file()
{
    QStringList report;
    {
        // The pointer is busy while the report is gathered, and back to normal before the message
        // or the file dialog.
        const BusyPointer busy;
        report = payments_report(program().db, criterion());
    }
    // Checked before a file name is asked for, so no empty file is written.
    if (report.isEmpty())
        return show_message("no players in any draw");
    const SaveRequest request{"save payments file..", {"txt"}, "payments_detailed.txt", {}};
    const auto path =
        save_file(this, request, [&](const QString &to) { return listbox_to_file(report, to); });
    // Without a path there is nothing to announce.
    if (!path)
        return;
    show_done();
    notify_file_saved(this, *path);
}
