/*
 * Searches the names in the grid of a ResolveDoubles window and leads the user to the row of a
 * clicked result. find_names() stores the row number as the id of each result line, and a click
 * passes it to search_call(). The two windows also change places together, between a normal
 * arrangement and one side by side. The dialog lives just for the length of search_raw_entries(),
 * so it can hold the searched window by reference.
 */
#include "doubles/resolve_doubles_search.h"

#include "core/box_checks.h"
#include "core/names.h"
#include "doubles/resolve_doubles.h"
#include "platform/controls/make.h"
#include "shell/place_window.h"

#include <QFormLayout>

namespace {

class ResolveDoublesSearch : public Dialog {
public:
    explicit ResolveDoublesSearch(ResolveDoubles &window);

    void setVisible(bool visible) override;

private:
    void find_names();
    void set_search_pos();
    void restore_search_pos();

    ResolveDoubles &searched_;
    TextBox *search_string_;
    LineList *results_;
    // Tells which way the position button goes next, and whether hiding must move the searched
    // window back.
    bool side_by_side_ = false;
};

ResolveDoublesSearch::ResolveDoublesSearch(ResolveDoubles &window)
    : Dialog("resolve_doubles_search", "search", &window),
      searched_(window),
      search_string_(new TextBox("Text1", 32767, this)),
      results_(new LineList("List1", this))
{
    // The id is a row of the grid as it stood at the search, so it holds as long as the entries
    // aren't reloaded.
    on(results_, &LineList::line_clicked, this,
       [this](int line) { searched_.search_call(static_cast<int>(results_->id(line))); });

    auto *content = new QVBoxLayout;
    auto *field = new QFormLayout;
    field->addRow(make_label("Label1", "search string", this), search_string_);
    content->addLayout(field);
    content->addWidget(make_label("Label2", "results", this));
    content->addWidget(results_, 1);
    lay_out(content, {make_main_button("Command1", "search", this, [this] { find_names(); }),
                      make_button("Command3", "toggle position", this,
                                  [this] { side_by_side_ ? restore_search_pos() : set_search_pos(); }),
                      make_button("Command2", "close", this, [this] { close(); })});
}

void ResolveDoublesSearch::find_names()
{
    // An empty or disallowed text ends the search here and leaves the earlier results standing.
    if (!require_value(*search_string_) || !validate_chars(CharClass::SearchDisallow, *search_string_))
        return;
    // Both sides go through name_key(), so they are compared in the same form, and a part of a
    // name is enough.
    const QString wanted = name_key(search_string_->value());
    std::vector<Line> found;
    const std::vector<RawEntry> &entries = searched_.grid().entries();
    // Searches the names as shown, so "partner required" can be found too. An entry whose two
    // names both match gives two lines that lead to the same row.
    for (size_t row = 0; row < entries.size(); ++row)
        for (const RawPlayer &player : entries[row].players)
            if (name_key(player.shown_name()).contains(wanted))
                found.push_back({player.shown_name(), static_cast<qint64>(row)});
    results_->set_lines(std::move(found));
}

void ResolveDoublesSearch::set_search_pos()
{
    side_by_side_ = true;
    place_window(this, 6945, 1275);
    searched_.search_pos();
}

void ResolveDoublesSearch::restore_search_pos()
{
    side_by_side_ = false;
    place_window(this, 3525, 1710);
    searched_.restore_pos();
}

// The flag is tested on hiding so that the searched window doesn't stay in its side-by-side place
// after the search is over.
void ResolveDoublesSearch::setVisible(bool visible)
{
    if (visible)
        place_window(this, 3525, 1710);
    else if (side_by_side_)
        restore_search_pos();
    Dialog::setVisible(visible);
}

} // namespace

void search_raw_entries(ResolveDoubles &window)
{
    // exec() returns when the dialog is closed, and the temporary is destroyed right after, so
    // each search starts with an empty field and no results.
    ResolveDoublesSearch(window).exec();
}
