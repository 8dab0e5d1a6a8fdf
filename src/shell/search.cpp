/*
 * Runs a modal dialog that looks for a text in the lines of a list, ignoring case, and chooses the
 * line that contains it. Both searches pass the same check of the typed text and share one scan;
 * they differ in where it starts. The dialog keeps no position of its own: the list's current line
 * is where the next search goes on.
 */
#include "shell/search.h"

#include "core/box_checks.h"
#include "core/text.h"
#include "platform/collation.h"
#include "platform/controls/make.h"
#include "platform/controls/second_click.h"
#include "platform/message_box.h"
#include "shell/dialog.h"

#include <QFormLayout>

namespace {

class SearchForm : public Dialog {
public:
    SearchForm(QWidget *caller, LineList &list);

private:
    void find_first();
    void find_next();
    void choose_first_hit(int from);
    bool search_text_given();

    LineList &list_;
    TextBox *search_string_;
    QPushButton *find_first_, *find_next_;
};

SearchForm::SearchForm(QWidget *caller, LineList &list)
    : Dialog("searchform", "search", caller),
      list_(list),
      search_string_(new TextBox("search_string", 32767, this)),
      find_first_(make_main_button("find_first", "find first", this, [this] { find_first(); })),
      find_next_(make_button("find_next", "find next", this, [this] { find_next(); }))
{
    search_string_->setMinimumWidth(220);
    take_each_press(find_next_);
    // Typing makes Enter mean "find first" again; a hit hands Enter to "find next", so repeated
    // Enter walks through the hits.
    on(search_string_, &QLineEdit::textEdited, this, [this] { find_first_->setDefault(true); });

    auto *field = new QFormLayout;
    field->addRow("search string", search_string_);
    lay_out(field, {find_first_, find_next_, make_button("close", "close", this, [this] { close(); })});
}

bool SearchForm::search_text_given()
{
    // Blank text has to stop here, since an empty text would be found in every line.
    return !is_blank(search_string_->value()) && validate_chars(CharClass::SearchDisallow, *search_string_);
}

void SearchForm::find_first()
{
    if (!search_text_given())
        return;
    list_.select_all(false);
    choose_first_hit(0);
}

void SearchForm::find_next()
{
    if (search_text_given())
        choose_first_hit(list_.current() + 1);
}

void SearchForm::choose_first_hit(int from)
{
    const QString wanted = lcase(trim_blanks(search_string_->value()));
    int hit = from;
    while (hit < list_.count() && !lcase(list_.text(hit)).contains(wanted))
        ++hit;
    // Reached too when the list is empty or the scan started below its last line.
    if (hit >= list_.count())
        return beep();
    find_next_->setDefault(true);
    list_.choose(hit);
}

} // namespace

void search(QWidget *caller, LineList &list)
{
    SearchForm(caller, list).exec();
}
