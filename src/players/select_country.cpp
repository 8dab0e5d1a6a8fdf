/*
 * Lets the director pick a country and returns its code. The window fills its list from the ccodes
 * table, a click or Enter stores the code and closes it, and select_country reads the code
 * afterwards.
 */
#include "players/select_country.h"

#include "core/program.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

#include <QBoxLayout>

namespace {

class SelectCountry : public Dialog {
public:
    explicit SelectCountry(QWidget *caller);

    std::optional<QString> code;

private:
    void pick(int line);

    std::vector<QString> codes_; // beside the lines
    LineList *countries_;
};

SelectCountry::SelectCountry(QWidget *caller)
    : Dialog("select_country", "country", caller), countries_(new LineList("List1", this))
{
    std::vector<Line> lines;
    program().init_db.each("select code, country from ccodes order by rowid", {}, [&](const Row &row) {
        // Both vectors grow in the same step, so a line number is also the index of its code. A
        // row "NL", "Netherlands" gives the code "nl" and the line "(nl) netherlands".
        codes_.push_back(row.text("code").toLower());
        lines.push_back({"(" + codes_.back() + ") " + row.text("country").toLower()});
    });
    countries_->set_lines(std::move(lines));
    // The arrow keys only pass over the countries; Enter picks one.
    on(countries_, &LineList::clicked, this, [this](const QModelIndex &index) { pick(index.row()); });
    on(countries_, &LineList::activated, this, [this](const QModelIndex &index) { pick(index.row()); });

    auto *content = new QVBoxLayout;
    content->addWidget(countries_);
    lay_out(content, {make_button("close", "close", this, [this] { close(); })});
    resize(280, 420);
}

void SelectCountry::pick(int line)
{
    // Set before closing, because close() ends exec() and select_country then reads it.
    code = codes_.at(line);
    close();
}

} // namespace

std::optional<QString> select_country(QWidget *caller)
{
    SelectCountry window(caller);
    window.exec();
    // Stays empty when the window was closed without a pick.
    return window.code;
}
