/*
 * Shows one group of a draw setup as a list with a heading, a count and a column of buttons. The
 * group is a pointer to a member of `DrawSetup`, so the same code serves whichever of the setup's
 * groups it was given. show_entries() fills the lines and, in step with them, the plain names,
 * which show_details() looks up by line number.
 */
#include "draw/making/entry_group_list.h"

#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "shell/search.h"

EntryGroupList::EntryGroupList(const QString &heading, EntryGroup group, const Names &names, QWidget *parent)
    : QWidget(parent),
      heading_(heading),
      group_(group),
      list_(new LineList(names.list, this, LineList::Selection::Multiple)),
      count_(make_label(names.count, {}, this)),
      buttons_(new QVBoxLayout)
{
    on(list_, &LineList::line_double_clicked, this, [this] { show_details(); });

    list_->setMinimumWidth(300);
    auto *title = new QHBoxLayout;
    title->addWidget(make_label("", heading, this));
    title->addWidget(count_);
    title->addStretch();
    title->addWidget(new SelectAll(list_, this, names.all, names.none));
    // Comes before the first add_button(), which counts on the stretch being the last item.
    buttons_->addStretch();
    add_button(make_small_button(names.details, "pd", "player details", this, [this] {
        if (is_any_selected())
            show_details();
    }));
    add_button(make_small_button(names.search, "s", "search", this, [this] { search(window(), *list_); }));
    auto *row = new QHBoxLayout;
    row->addWidget(list_, 1);
    row->addLayout(buttons_);
    auto *column = new QVBoxLayout(this);
    column->setContentsMargins({});
    column->addLayout(title);
    column->addLayout(row, 1);
}

void EntryGroupList::add_button(QWidget *button)
{
    // With the stretch and two buttons count() is 3, so a third button goes in at 2 and the
    // stretch stays last.
    buttons_->insertWidget(buttons_->count() - 1, button);
}

void EntryGroupList::show_entries(const DrawSetup &setup)
{
    names_.clear();
    std::vector<Line> lines;
    for (const ConfiguredEntry &entry : setup.*group_) {
        names_ << entry.name;
        // Seed 3 named Ann is listed as "(3)Ann", while `names_` keeps the bare name that the
        // details need.
        const QString number = group_ == &DrawSetup::seeds ? QString("(%1)").arg(entry.seeding) : QString();
        lines.push_back({number + entry.name, entry.ent_idx});
    }
    list_->reload(std::move(lines));
    count_->setNum(list_->count());
}

bool EntryGroupList::is_any_selected() const
{
    const bool any = !list_->selected().empty();
    if (!any)
        show_message("select player(s)");
    return any;
}

void EntryGroupList::show_details() const
{
    if (list_->current() < 0)
        return show_message("select player");
    PlayersFsSmall::init1(names_.at(list_->current()));
}
