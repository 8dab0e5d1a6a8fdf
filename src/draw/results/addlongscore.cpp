/*
 * Shows the short and long score of one match in a dialog and hands the edited texts back to the
 * caller, without touching the database itself. edit_scores runs the window; its ok button sends
 * both boxes through check_scores, then passes the trimmed texts to `store`, and closes last. The
 * winner is only displayed here, by colour.
 */
#include "draw/results/addlongscore.h"

#include "core/text.h"
#include "draw/results/score_checks.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QGridLayout>

namespace {

QLabel *make_side(const char *name, const QString &side, bool has_won, QWidget *parent)
{
    auto *label = make_label(name, side, parent);
    label->setAlignment(Qt::AlignCenter);
    label->setWordWrap(true);
    if (has_won) {
        label->setPalette(QPalette(Qt::black, Qt::yellow));
        // A label leaves its background unpainted by default, so the yellow of the palette would
        // not show without this.
        label->setAutoFillBackground(true);
    }
    return label;
}

class AddLongScore : public Dialog {
public:
    AddLongScore(QWidget *caller, const MatchScores &match,
                 const std::function<void(const QString &, const QString &)> &store)
        : Dialog("addlongscore", "addlongscore", caller),
          score_(new TextBox("Text1", 32767, this, Holds::Score)),
          long_score_(new TextBox("text2", 32767, this, Holds::Score))
    {
        score_->set_value(trim_blanks(match.score));
        long_score_->set_value(trim_blanks(match.long_score));
        long_score_->setMinimumWidth(300);

        auto *sides = new QHBoxLayout;
        // While no winner is known, neither comparison holds and both sides stay plain. The equal
        // stretch of 1 gives both names the same share of the width, with "vs" between them.
        sides->addWidget(make_side("lblmt", match.top, match.winner == Half::Top, this), 1);
        sides->addWidget(make_label("", "vs", this));
        sides->addWidget(make_side("lblmb", match.bottom, match.winner == Half::Bottom, this), 1);

        auto *scores = new QGridLayout;
        scores->addWidget(make_label("", "score", this), 0, 0);
        scores->addWidget(score_, 0, 1);
        scores->addWidget(make_clear_button("Command14", score_), 0, 2);
        scores->addWidget(make_label("", "long score", this), 1, 0);
        scores->addWidget(long_score_, 1, 1);
        scores->addWidget(make_clear_button("Command3", long_score_), 1, 2);

        auto *content = new QVBoxLayout;
        content->addLayout(sides);
        content->addLayout(scores);
        // The handler keeps its own copy of `store`, so it doesn't depend on the constructor's
        // reference parameter, which is gone by the time the button is pressed.
        lay_out(content, {make_main_button("Command1", "ok", this, [this, store] { accept_scores(store); }),
                          make_button("Command2", "close", this, [this] { close(); })});
        score_->setFocus();
    }

private:
    QPushButton *make_clear_button(const char *name, TextBox *box)
    {
        QPushButton *button = make_button(name, "clear", this, [box] { box->clear(); });
        button->setFocusPolicy(Qt::ClickFocus); // a score typed on after Tab would press it
        return button;
    }

    void accept_scores(const std::function<void(const QString &, const QString &)> &store)
    {
        // A refused score ends here: nothing is stored, and the window stays with what was typed.
        if (!check_scores({{"short score", *score_}, {"long score", *long_score_}}))
            return;
        store(trim_blanks(score_->value()), trim_blanks(long_score_->value()));
        close();
    }

    TextBox *score_, *long_score_;
};

} // namespace

void edit_scores(QWidget *caller, const MatchScores &match,
                 const std::function<void(const QString &, const QString &)> &store)
{
    // The dialog is a temporary that lives until exec returns, so any call of `store` has been
    // made by then.
    AddLongScore(caller, match, store).exec();
}
