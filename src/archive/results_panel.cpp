/*
 * Shows a caption over a DocumentView, with a button that switches the view between list and text
 * and a menu that works on its list.
 */
#include "archive/results_panel.h"

#include "platform/controls/make.h"
#include "shell/list_menu.h"

#include <QBoxLayout>

ResultsPanel::ResultsPanel(const char *list_name, QWidget *parent)
    : QWidget(parent),
      caption_(make_label("Label16", {}, this)),
      results_(new DocumentView(list_name, "Text1", this))
{
    // Looks at the list and the caption at the time of the call, so the file name follows later
    // captions.
    const auto reported = [this] {
        return ReportedList{results_->list(), {{}, caption_->text() + ".txt", {}, {}}};
    };
    auto *heading = new QHBoxLayout;
    heading->addWidget(caption_, 1);
    heading->addWidget(
        make_small_button("Command9", "tt", "list or text", this, [this] { results_->toggle_text(); }));
    heading->addWidget(new ListMenu("Combo4", ListMenu::Use::Standing, reported, this));
    caption_->setWordWrap(true); // two long names

    auto *content = new QVBoxLayout(this);
    content->setContentsMargins({});
    content->addLayout(heading);
    content->addWidget(results_, 1);
}

void ResultsPanel::show_results(const QString &caption, const QStringList &lines)
{
    set_caption(caption);
    std::vector<Line> document;
    for (const QString &line : lines)
        document.push_back({line});
    results_->show_document(std::move(document));
}

// Can be called alone; the lines then stay as they are.
void ResultsPanel::set_caption(const QString &caption)
{
    caption_->setText(caption);
    caption_->setToolTip(caption);
}
