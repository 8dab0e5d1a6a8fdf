/*
 * Builds a player's form in four tabs and carries values between its boxes and a Player. Most text
 * fields stand in one list that pairs a member of Player with its box; showing, clearing, locking,
 * reading and the keyboard's way between tabs all run over that list. Names, kind and sex are
 * handled apart, since an entry in an event fixes them. Whether a form is in use, has a fixed name
 * or is only for viewing decides what can be changed, and the locks are applied anew when one of
 * these changes.
 */
#include "players/player_form.h"

#include "core/entered.h"
#include "core/names.h"
#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "players/select_country.h"

#include <QBoxLayout>

namespace {

// Boxes are made with the form as their parent, but adding a row moves them to the page, whose
// layout is a QFormLayout. The cast isn't checked, so this is only for fields that were added as a
// row of their own.
QWidget *caption_of(QWidget *field)
{
    return static_cast<QFormLayout *>(field->parentWidget()->layout())->labelForField(field);
}

} // namespace

// A new player can be typed at once; the other uses stay locked until show_player() brings a
// record.
PlayerForm::PlayerForm(Use use, QWidget *parent)
    : QTabWidget(parent), use_(use), texts_(texts(use)), in_use_(use == Use::NewPlayer)
{
    setObjectName("player_form");
    add_person_tab();
    add_address_tab();
    add_notes_tab();
    add_message_tab();
    // Comes after all tabs are built, as it reaches into boxes on each of them.
    apply_locks();
    if (use == Use::NewPlayer)
        first_name_->setFocus();
}

PlayerForm::Texts PlayerForm::texts(Use use)
{
    switch (use) {
    case Use::Register:
        return {"player in a draw, cannot change spelling of name ,sex or type", "", "message to  director",
                ""};
    case Use::NewPlayer:
        return {"", "country,club,region,state..", "message", ""};
    case Use::Details:
        break;
    }
    return {"player in a draw, cannot change spelling of name,sex or type", "country,club,region,state...",
            "message", "Tournament Specfic data"};
}

// The fields are made in the order in which the keyboard passes them.
void PlayerForm::add_person_tab()
{
    add_tab(QFormLayout::DontWrapRows);
    player_kind_ = make_radio_button("Option1", "player", this);
    team_kind_ = make_radio_button("Option2", "team", this);
    player_kind_->setChecked(true);
    // clicked comes from the user and not from setChecked(), so code that sets the kind has to
    // apply the locks itself.
    for (QRadioButton *kind : {player_kind_, team_kind_})
        on(kind, &QRadioButton::clicked, this, [this] { apply_locks(); });
    auto *kinds = new QHBoxLayout;
    kinds->addWidget(player_kind_);
    kinds->addWidget(team_kind_);
    kinds->addStretch();
    tab_->addRow(kinds);

    // The three name boxes stay out of details_, because the kind decides which of them count.
    team_name_ = add_box("teamname", "team name(*)", 18, Holds::Name);
    first_name_ = add_box("fname", "first name(*)", 50, Holds::Name);
    second_name_ = add_box("sname", "second name(*)", 50, Holds::Name);
    add_line("pemail", "email", 200, &Player::email);
    add_line("password", "password", 25, &Player::password)->setEchoMode(QLineEdit::Password);
    add_line("dob", "dob", 50, &Player::dob);
    sex_ = make_choice("Combo3", {"male", "female"}, this);
    tab_->addRow("sex", sex_);
    add_line("pmob", "cell/mobile", 50, &Player::mobile);
    add_line("pphone", "phone", 50, &Player::phone);
    fixed_notice_ = make_label("Label21", texts_.fixed_notice, this);
    fixed_notice_->setWordWrap(true);
    tab_->addRow(fixed_notice_);
}

void PlayerForm::add_address_tab()
{
    add_tab(QFormLayout::DontWrapRows);
    TextArea *address = add_area("address", "address", 100, &Player::address);
    address->setFixedHeight(5 * address->fontMetrics().lineSpacing());
    add_line("city", "city", 50, &Player::city);
    add_line("state", "state", 50, &Player::state);
    add_line("postcode", "postcode/zip", 50, &Player::postcode);
    add_country();
    add_line("ranking", "ranking", 50, &Player::ranking, Holds::Value);
    add_line("rating", "rating", 50, &Player::rating, Holds::Value);
    add_line("club", "club", 200, &Player::club);
    // Takes up the spare height, so that the rows stay together at the top.
    tab_->addItem(new QSpacerItem(0, 0, QSizePolicy::Minimum, QSizePolicy::Expanding));
}

void PlayerForm::add_notes_tab()
{
    add_tab(QFormLayout::WrapAllRows);
    add_area("notes", "notes", 60000, &Player::notes);
    add_area("availabilityrestrictions", "availability restrictions", 60000,
             &Player::availabilityrestrictions);
    add_area("results", "results", 60000, &Player::results);
}

void PlayerForm::add_message_tab()
{
    add_tab(QFormLayout::WrapAllRows);
    add_area("message", texts_.message, 60000, &Player::message);
    add_area("tsd", "tournament specfic data", 60000, &Player::tsd)->setToolTip(texts_.tsd_tip);
    // For a new player timestamp_ and downloaded_ aren't made, and clear() returns before it would
    // touch them. show_player() fills both without asking, so it is for the other uses.
    if (use_ != Use::NewPlayer)
        add_origin();
}

// Starts the page on which the next rows land: tab_ is the latest one until this is called again.
// The titles count up from 1.
void PlayerForm::add_tab(QFormLayout::RowWrapPolicy captions)
{
    auto *page = new QWidget;
    tab_ = new QFormLayout(page);
    tab_->setRowWrapPolicy(captions);
    addTab(page, QString::number(count() + 1));
}

TextBox *PlayerForm::add_box(const char *name, const QString &caption, int most_characters, Holds holds)
{
    auto *box = new TextBox(name, most_characters, this, holds);
    tab_->addRow(caption, box);
    return box;
}

// Besides making the row, this enters the box in details_. The order of these calls is the order
// in which focusNextPrevChild() goes from one tab to the next.
TextBox *PlayerForm::add_line(const char *name, const QString &caption, int most_characters,
                              QString Player::*field, Holds holds)
{
    TextBox *box = add_box(name, caption, most_characters, holds);
    details_.push_back({field, box});
    return box;
}

TextArea *PlayerForm::add_area(const char *name, const QString &caption, int most_characters,
                               QString Player::*field)
{
    auto *area = new TextArea(name, most_characters, this);
    tab_->addRow(caption, area);
    details_.push_back({field, area});
    return area;
}

void PlayerForm::add_country()
{
    // Put together by hand, since the box shares its row with the pickers. It enters details_ all
    // the same, between postcode and ranking.
    auto *row = new QHBoxLayout;
    auto *code = new TextBox("country", 3, this);
    code->setToolTip(texts_.country_tip);
    details_.push_back({&Player::country, code});
    row->addWidget(code);

    // The pointer is copied, as the buttons outlive this function's variables. If no country is
    // picked, the code stays as it was.
    const auto pick = [this, code] {
        if (const auto picked = select_country(window()))
            code->set_value(*picked);
    };
    pickers_.push_back(make_button("Command25", "...", this, pick));
    if (use_ == Use::NewPlayer)
        pickers_.push_back(make_button("Command2", "...", this, pick));
    for (QPushButton *picker : pickers_) {
        picker->setFocusPolicy(Qt::ClickFocus); // the next field is typed right after the code
        picker->setFixedWidth(3 * picker->fontMetrics().horizontalAdvance("..."));
        row->addWidget(picker);
    }
    tab_->addRow("from code", row);
}

// When the record came, and whether from the online entry system.
void PlayerForm::add_origin()
{
    timestamp_ = new TextBox("Text2", 32767, this);
    downloaded_ = new TextBox("Text3", 32767, this);
    auto *rows = new QGridLayout;
    rows->addWidget(make_label("timestamp", "timestamp", this), 0, 0);
    rows->addWidget(timestamp_, 0, 1, 1, 2);
    rows->addWidget(make_label("downloaded", "downloaded", this), 1, 0);
    rows->addWidget(downloaded_, 1, 1);
    rows->addWidget(make_button("Command16", "text", this, [this] { emit text_wanted(); }), 1, 2);
    // They stay so in every state: neither is in details_, so apply_locks() doesn't open them.
    for (TextBox *box : {timestamp_, downloaded_})
        box->setReadOnly(true);
    tab_->addRow(rows);
}

// The keyboard goes on from the last field of a tab to the first one of the next, and back.
bool PlayerForm::focusNextPrevChild(bool next)
{
    const QWidget *focus = window()->focusWidget();
    // Qt also looks for the next field when it hides the page that has the focus, to show another.
    if (!focus || !focus->isVisible())
        return QTabWidget::focusNextPrevChild(next);
    for (size_t here = 0; here < details_.size(); ++here) {
        // Back from field 0 the subtraction wraps round to the largest size_t, so the single
        // comparison with the size below catches a step beyond either end.
        const size_t there = next ? here + 1 : here - 1;
        if (details_[here].box->widget() != focus || there >= details_.size())
            continue;
        QWidget *field = details_[there].box->widget();
        const int tab = indexOf(field->parentWidget());
        // Within a tab Qt's own order will do; only the step across its edge is made here.
        if (tab == currentIndex())
            break;
        // The page has to be in front before a field on it can take the keyboard.
        setCurrentIndex(tab);
        field->setFocus(next ? Qt::TabFocusReason : Qt::BacktabFocusReason);
        return true;
    }
    return QTabWidget::focusNextPrevChild(next);
}

void PlayerForm::show_player(const Player &player)
{
    // Releases a name that was fixed for the player before. Otherwise clear() would spare the name
    // boxes, and fill_name_boxes() below fills only those of the new player's kind, so an old name
    // could stay in the others.
    show_nothing();
    pid_ = player.pid;
    in_use_ = true;
    // Where nothing can be changed anyway, the events aren't searched and the notice about a fixed
    // name stays hidden.
    name_is_fixed_ = !view_only_ && is_in_event(program().db, player.player);
    (player.is_team() ? team_kind_ : player_kind_)->setChecked(true);
    fill_name_boxes(player);
    sex_->setCurrentIndex(sex_->findText(player.sex, Qt::MatchFixedString)); // none for any other word
    for (const Detail &detail : details_)
        detail.box->set_value(player.*detail.field);
    timestamp_->set_value(use_ == Use::Register ? player.timestamp + " " + player.tz : player.timestamp);
    downloaded_->set_value(player.downloaded ? "yes" : "no");
    apply_locks();
    // Read back from the boxes and not copied from the record, so it equals what typed_player()
    // gives for as long as nobody types.
    unchanged_ = typed_player();
}

void PlayerForm::show_nothing()
{
    pid_ = 0;
    in_use_ = false;
    // Has to come before clear(), which leaves a fixed name alone.
    name_is_fixed_ = false;
    sex_->setCurrentIndex(0);
    clear();
    apply_locks();
}

// Empties the boxes but keeps pid_, so what is typed next still belongs to the same record. A
// fixed name stays too.
void PlayerForm::clear()
{
    if (!name_is_fixed_)
        for (TextBox *name : {team_name_, first_name_, second_name_})
            name->set_value("");
    for (const Detail &detail : details_)
        detail.box->set_value("");
    // Only a new player starts over with the first sex; in the other uses clearing leaves it as it
    // is.
    if (use_ == Use::NewPlayer)
        return sex_->setCurrentIndex(0);
    timestamp_->set_value("");
    downloaded_->set_value("");
    unchanged_ = typed_player();
}

void PlayerForm::set_view_only()
{
    view_only_ = true;
    // Hidden and not just disabled, since apply_locks() enables the pickers by in_use_ alone.
    for (QPushButton *picker : pickers_)
        picker->hide();
    apply_locks();
}

void PlayerForm::focus_name()
{
    setCurrentIndex(0);
    // The kind is kept, so after a team the keyboard is in the team's name box, ready for another
    // team.
    type_next_record(*first_name_box());
}

std::optional<Player> PlayerForm::checked_player()
{
    Player player = typed_player();
    const std::optional<Refusal> refusal = check_player(program().db, player);
    // The names go back into the boxes as check_player() leaves them, whatever the outcome. It has
    // to happen before show_refusal(), which selects in that very text.
    fill_name_boxes(player);
    if (!refusal)
        return player;
    show_refusal(*refusal);
    return {};
}

bool PlayerForm::save(LineList &players)
{
    // The current line is taken for the player on show, and a new name is written there, so the
    // caller has to keep list and form on the same player. Without a current line nothing is
    // saved.
    const int line = players.current();
    if (line < 0)
        return false;
    std::optional<Player> player = checked_player();
    if (!player)
        return false;
    const BusyPointer busy;
    if (use_ == Use::Register)
        player->country = player->country.toLower();
    const Player stored = save_player(program().db, *player);
    // Compared with the stored record, since the full name isn't set from the boxes; a line that
    // still has the same name is left alone.
    if (!same_name(stored.player, players.text(line)))
        players.replace_line(line, {stored.player, stored.pid});
    // Brought up to date before the signal, because slots that are connected directly run before
    // emit returns.
    unchanged_ = typed_player();
    emit program().changes.players_changed();
    return true;
}

Player PlayerForm::typed_player() const
{
    Player player;
    player.pid = pid_;
    // Set before is_team() is asked below, as that can only go by what the record holds so far. A
    // team has its name in fname and an empty second name, whatever is left in the other box.
    player.pval = team_kind_->isChecked() ? "0" : "1";
    player.fname = first_name_box()->value();
    player.sname = player.is_team() ? QString() : second_name_->value();
    player.sex = sex_->currentText();
    for (const Detail &detail : details_)
        player.*detail.field = detail.box->value();
    return player;
}

TextBox *PlayerForm::first_name_box() const
{
    return team_kind_->isChecked() ? team_name_ : first_name_;
}

// Fills the boxes of the player's own kind and leaves the others untouched.
void PlayerForm::fill_name_boxes(const Player &player)
{
    if (player.is_team())
        return team_name_->set_value(player.fname);
    first_name_->set_value(player.fname);
    second_name_->set_value(player.sname);
}

void PlayerForm::show_refusal(const Refusal &refusal)
{
    // A refusal without a field has no box to point at, and only its text is shown.
    if (refusal.field) {
        // Whatever isn't about the second name leads to the box from which typed_player() took
        // fname.
        TextBox *box = refusal.field == &Player::sname ? second_name_ : first_name_box();
        // The name boxes are on the first tab, which may be hidden behind another one.
        setCurrentIndex(0);
        box->select_refused(refusal.character);
    }
    show_message(refusal.text);
}

// Works out every lock from the present state alone, so it may be called at any time and has to be
// called whenever in_use_, name_is_fixed_, view_only_ or the kind has changed.
void PlayerForm::apply_locks()
{
    // For a player in an event this is false while in_use_ is true: names, kind and sex are
    // closed, but address, notes and the like can still be changed.
    const bool may_rename = in_use_ && !name_is_fixed_ && !view_only_;
    const bool team = team_kind_->isChecked();
    open_name(team_name_, may_rename && team);
    open_name(first_name_, may_rename && !team);
    open_name(second_name_, may_rename && !team);
    for (QWidget *choice : std::initializer_list<QWidget *>{player_kind_, team_kind_, sex_, caption_of(sex_)})
        choice->setEnabled(may_rename);
    fixed_notice_->setVisible(name_is_fixed_);

    // Set by the property's name, which reaches line boxes and text areas alike through QWidget.
    for (const Detail &detail : details_)
        detail.box->widget()->setProperty("readOnly", !in_use_ || view_only_);
    for (QPushButton *picker : pickers_)
        picker->setEnabled(in_use_);
}

void PlayerForm::open_name(TextBox *name, bool open)
{
    caption_of(name)->setEnabled(open);
    // A stored name can be copied even where it can't be changed.
    if (use_ == Use::NewPlayer)
        name->setEnabled(open);
    else
        name->setReadOnly(!open);
}
