/*
 * Builds the row of page buttons from one table and keeps it in step with the shell. A click only
 * asks the shell for a page; colours change in mark(), so a refused change leaves them as they
 * were. Buttons are enabled in renew() by the pages that exist, so it has to run after those are
 * made or deleted.
 */
#include "shell/toolbar.h"

#include "core/colours.h"
#include "platform/controls/make.h"

namespace {

struct Entry {
    Feature feature;
    const char *name, *caption;
};

// The order here is the order in the row. An entry whose page isn't registered stays visible but
// disabled.
constexpr Entry entries[] = {
    {Feature::Overview, "show_tournament", "tournament"},
    {Feature::Draw, "show_draws", "draws"},
    {Feature::Schedule, "show_schedule", "schedule"},
    {Feature::Assistant, "show_assistant", "assistant"},
    {Feature::Documents, "show_documents", "documents"},
    {Feature::Payments, "show_payments", "payments"},
    {Feature::Prints, "show_prints", "prints"},
    {Feature::BackOffice, "show_back_office", "back office"},
};

// The style's own widths would make the row wider than the pages, so the captions share what there is.
void fit_to_caption(QPushButton *button, QBoxLayout *row)
{
    button->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);
    // The stretch is the caption's width with a margin of two letters: captions measuring 80 and
    // 40 with it share the space two to one.
    row->setStretchFactor(button, button->fontMetrics().horizontalAdvance(button->text() + "mm"));
}

void colour_button(QPushButton *button, const char *key)
{
    // Starting afresh removes the colour of an earlier mark when there is no key.
    QPalette palette; // the application's own
    if (key) {
        const QColor colour = colour_from_number(program().config.number(key));
        palette.setColor(QPalette::Button, colour);
        // Dark colours get white text: red 200 alone has a grey value of 68, while full yellow has
        // 215 and gets black.
        palette.setColor(QPalette::ButtonText, qGray(colour.rgb()) < 128 ? Qt::white : Qt::black);
    }
    button->setPalette(palette);
}

} // namespace

Toolbar::Toolbar(Shell &shell, QWidget *parent) : QWidget(parent), shell_(shell), row_(new QHBoxLayout(this))
{
    row_->setContentsMargins(2, 2, 2, 2);
    row_->setSpacing(2);
    for (const Entry &entry : entries) {
        auto *button = make_button(entry.name, entry.caption, this,
                                   [this, feature = entry.feature] { shell_.ishow(feature); });
        buttons_[entry.feature] = button;
        row_->addWidget(button);
        fit_to_caption(button, row_);
    }
    match_counts_ =
        make_button("match_counts", {}, this, [this] { shell_.run_command(CommandId::MatchCounts); });
    row_->addWidget(match_counts_);
    setEnabled(false);
}

void Toolbar::renew()
{
    setEnabled(program().tournament_open());
    for (const auto &[feature, button] : buttons_)
        button->setEnabled(shell_.window(feature));
    // The caption comes from the configured words, so the button's share of the row is worked out
    // again once the text is set.
    const Words words = program().config.words();
    match_counts_->setText(words.m + "c");
    fit_to_caption(match_counts_, row_);
    match_counts_->setToolTip(words.match + " counts");
    match_counts_->setEnabled(shell_.has_command(CommandId::MatchCounts));
}

void Toolbar::mark(std::optional<Feature> front, std::optional<Feature> left)
{
    const bool footprint = program().config.on("app.usefootprint");
    for (const auto &[feature, button] : buttons_) {
        // The page in front wins if it is also the one left. With both empty, all buttons lose
        // their marks.
        const bool marked = footprint && feature == left;
        colour_button(button, feature == front ? "current_marker_color"
                              : marked         ? "footprint_color"
                                               : nullptr);
    }
}
