/*
 * Lets the user edit the notes of one match in a copy held by the dialog. init loads the copy and
 * has to succeed first, since save writes back under the sid_ that it sets. Player notes go into
 * the copy as they are typed, while the general note is fetched from its box on saving. Closing
 * without ok leaves the stored notes alone, but clearing acts on the database at once.
 */
#include "draw/results/matchnote.h"

#include "core/losses.h"
#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/windows.h"

#include <QVBoxLayout>

MatchNote::MatchNote(QWidget *caller)
    : Dialog("matchnote", "match note", caller),
      players_(new LineList("List1", this)),
      player_note_(new TextBox("Text1", 32767, this, Holds::Note)),
      general_note_(new TextBox("Text3", 32767, this, Holds::Note))
{
    arrange();
    for (TextBox *note : {player_note_, general_note_})
        note->drop("'\"");
    on(players_, &LineList::line_clicked, this, [this] {
        player_note_->set_value(chosen_player().note);
        // Someone walking through the list by key keeps the focus there, so the next arrow key
        // still moves between the lines.
        if (players_->is_moved_by_key())
            return;
        player_note_->setFocus();
        player_note_->end(false);
    });
    // textEdited follows the user's typing and not setText, so it is the typed text that reaches
    // the chosen player's note.
    on(player_note_, &QLineEdit::textEdited, this,
       [this](const QString &note) { chosen_player().note = note; });
}

bool MatchNote::init(qint64 sid)
{
    const std::optional<MatchNotes> notes = read_match_notes(program().db, sid);
    if (!notes) {
        show_message(program().config.words().match + " not found");
        return false;
    }
    sid_ = sid;
    notes_ = *notes;
    general_note_->set_value(notes_.general);
    std::vector<Line> lines;
    for (const auto &[place, player] : notes_.players)
        lines.push_back({player.name, place});
    players_->set_lines(lines);
    // Without a line there is no player whom a typed note could belong to, and chosen_player would
    // have no valid place.
    player_note_->setEnabled(!lines.empty());
    if (lines.empty())
        general_note_->setFocus();
    else
        players_->choose(0);
    return true;
}

MatchNotes::Player &MatchNote::chosen_player()
{
    // operator[] adds an entry for a place that it doesn't know, so this relies on a chosen line
    // whose id came from notes_.players.
    return notes_.players[static_cast<int>(players_->current_id())];
}

void MatchNote::arrange()
{
    players_->setFixedHeight(5 * players_->fontMetrics().height());
    auto *content = new QVBoxLayout;
    content->addWidget(players_);
    content->addWidget(make_label("", "note (will appear next to player in player times)", this));
    content->addWidget(player_note_);
    content->addWidget(make_label("", "general note regarding this match", this));
    content->addWidget(make_label("", "note (will appear next to match in schedule)", this));
    content->addWidget(general_note_);
    lay_out(content, {make_main_button("Command1", "ok", this, [this] { save(); }),
                      make_button("Command2", "close", this, [this] { close(); }),
                      make_button("Command3", "clear all notes", this, [this] { clear_all(); })});
}

void MatchNote::save()
{
    notes_.general = general_note_->value();
    save_match_notes(program().db, sid_, notes_);
    close();
}

void MatchNote::clear_all()
{
    const Losses losses = note_losses(program().db);
    const QString of_all = " of all " + program().config.words().matches;
    // The question is skipped when there is nothing to lose.
    if (!losses.nothing() && !confirm("This will clear " + losses.text() + of_all + ",continue?"))
        return;
    clear_all_match_notes(program().db);
    beep();
    close();
}
