// The fields of a player or team on four tabs, as register, new player and details show them.
#pragma once

#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"
#include "players/player_rules.h"

#include <QComboBox>
#include <QFormLayout>
#include <QLabel>
#include <QPushButton>
#include <QRadioButton>
#include <QTabWidget>
#include <vector>

class PlayerForm : public QTabWidget {
    Q_OBJECT

public:
    enum class Use { Register, NewPlayer, Details };

    explicit PlayerForm(Use use, QWidget *parent);

    void show_player(const Player &player);
    void show_nothing();  // empty and disabled
    void clear();         // a fixed name and the kind stay
    void set_view_only(); // nothing can be changed from now on
    void focus_name();    // for the next player: his texts take the place of these

    bool name_is_fixed() const { return name_is_fixed_; }            // the record is entered in an event
    qint64 pid() const { return pid_; }                              // 0: no record is shown
    bool is_changed() const { return typed_player() != unchanged_; } // by more than `clear`

    // What is typed, once it has passed the checks. None: the director has been told why.
    std::optional<Player> checked_player();
    // Stores what is typed and shows a new name in the list's chosen line. False: no line is chosen, or a
    // check refused.
    bool save(LineList &players);

signals:
    void text_wanted(); // the button "text"

protected:
    bool focusNextPrevChild(bool next) override;

private:
    struct Texts {
        QString fixed_notice, country_tip, message, tsd_tip;
    };
    struct Detail {
        QString Player::*field;
        TextField *box;
    };

    static Texts texts(Use use);
    void add_person_tab();
    void add_address_tab();
    void add_notes_tab();
    void add_message_tab();
    void add_tab(QFormLayout::RowWrapPolicy captions);
    TextBox *add_box(const char *name, const QString &caption, int most_characters, Holds holds);
    TextBox *add_line(const char *name, const QString &caption, int most_characters, QString Player::*field,
                      Holds holds = Holds::Text);
    TextArea *add_area(const char *name, const QString &caption, int most_characters, QString Player::*field);
    void add_country();
    void add_origin();

    Player typed_player() const;
    TextBox *first_name_box() const; // a team has only one
    void fill_name_boxes(const Player &player);
    void show_refusal(const Refusal &refusal);
    void apply_locks();
    void open_name(TextBox *name, bool open);

    const Use use_;
    const Texts texts_;
    qint64 pid_ = 0;
    Player unchanged_; // what was typed when the record was shown, cleared or saved
    bool in_use_;      // there is a record to edit, if only a new one
    bool name_is_fixed_ = false;
    bool view_only_ = false;

    QFormLayout *tab_ = nullptr; // the one being filled
    QRadioButton *player_kind_, *team_kind_;
    TextBox *team_name_, *first_name_, *second_name_;
    QComboBox *sex_;
    QLabel *fixed_notice_;
    std::vector<Detail> details_;
    std::vector<QPushButton *> pickers_;
    TextBox *timestamp_ = nullptr, *downloaded_ = nullptr;
};
