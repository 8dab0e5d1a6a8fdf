/*
 * Lets the user replace the six words that the program uses for courts and matches. The boxes
 * start with the words now in the settings, and choosing a sport overwrites them with that sport's
 * words. Nothing is stored until "save", which checks the boxes, asks the shell for leave, writes
 * the words, announces them and closes the window. An open tournament is then started again with
 * the new words.
 */
#include "core/box_checks.h"
#include "platform/controls/make.h"
#include "shell/controlpanel.h"
#include "shell/windows.h"

#include <QComboBox>
#include <QFormLayout>

namespace {

struct Term {
    const char *box, *caption, *key;
    QString Words::*word;
};
// One row ties a box to its setting and to its member of Words. The position counts as well:
// boxes_[4] is "Text15", which shows Words::c and is saved as "app.generic_c".
constexpr Term terms[] = {{"Text11", "court", "app.generic_court", &Words::court},
                          {"Text17", "courts", "app.generic_courts", &Words::courts},
                          {"Text7", "match", "app.generic_match", &Words::match},
                          {"Text18", "matches", "app.generic_matches", &Words::matches},
                          {"Text15", "short court", "app.generic_c", &Words::c},
                          {"Text13", "short match", "app.generic_m", &Words::m}};

class GenericTerms : public QWidget {
public:
    GenericTerms();

private:
    void show_words(const Words &words);
    void save();

    std::vector<TextBox *> boxes_; // one for each of `terms`
};

GenericTerms::GenericTerms()
{
    QComboBox *sport = make_choice("Combo1", {}, this);
    for (const Sport &each : sports())
        sport->addItem(each.name);
    // Qt selects the first item when items are added to an empty box. Clearing that avoids naming
    // a sport that the words shown may not belong to.
    sport->setCurrentIndex(-1);

    auto *form = new QFormLayout(this);
    form->setFieldGrowthPolicy(QFormLayout::FieldsStayAtSizeHint);
    form->addRow("sport", sport);
    for (const Term &term : terms) {
        boxes_.push_back(new TextBox(term.box, 50));
        form->addRow(term.caption, boxes_.back());
    }
    form->addRow("", make_main_button("save", "save", this, [this] { save(); }));
    show_words(program().config.words());
    // The items were added in the order of sports(), so the chosen position is also the index
    // there. `activated` comes from a choice by the user, and also when the same sport is chosen
    // again, which brings its words back after editing.
    on(sport, &QComboBox::activated, this, [this](int chosen) { show_words(sports()[chosen].words); });
}

void GenericTerms::show_words(const Words &words)
{
    for (size_t i = 0; i < boxes_.size(); ++i)
        boxes_[i]->set_value(words.*terms[i].word);
}

// The first box that fails a check ends the save, before any word is written.
void GenericTerms::save()
{
    // The words become menu texts and parts of file names.
    for (TextBox *box : boxes_)
        if (!require_value(*box) || !validate_chars(CharClass::SystemDisallow, *box))
            return;
    // Asked before the settings change, so a refusal leaves them as they were and the window open.
    if (!shell().may_leave_draw(Leaving::Preferences))
        return;
    Config &config = program().config;
    config.transaction([&] {
        for (size_t i = 0; i < boxes_.size(); ++i)
            config.set(terms[i].key, boxes_[i]->value());
    });
    // Announced after the transaction, so whoever reads the settings on the first signal finds all
    // six new words and no mix of old and new.
    for (const Term &term : terms)
        emit program().changes.setting_changed(term.key);
    window()->close();
    if (program().tournament_open())
        shell().restart_into(program().current_db_path);
}

} // namespace

QWidget *make_generic_terms_page()
{
    return new GenericTerms;
}
