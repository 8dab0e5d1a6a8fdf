/*
 * Connects clicks on first-round names, countries, seeds and positions to what they do. A right
 * press on a name opens a menu whose edits go through carry_out: they are saved at once and the
 * draw is then refreshed. Because those edits need a saved draw, run first asks the draw window to
 * leave the present one and continues with whichever view is shown afterwards. Country and seeding
 * take another way: change_value hands a changed copy of the sheet to the view and saves nothing
 * itself. Changes are refused once the match of the place has a winner, except that showing a
 * player is possible at any time.
 */
#include "draw/edits/first_round_clicks.h"

#include "core/program.h"
#include "core/text.h"
#include "draw/draw_types.h"
#include "draw/edits/first_round_edits.h"
#include "draw/edits/overide_country.h"
#include "draw/edits/overide_names.h"
#include "draw/edits/override_seeding.h"
#include "draw/edits/replacements.h"
#include "draw/sheet/draw.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/handler.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"

#include <QMenu>
#include <QMouseEvent>
#include <QScopeGuard>

namespace {

// The winner of a match moves to the place that next() gives, so that place being filled means the
// match is decided. No score is looked at.
bool is_decided(const KnockoutSheet &sheet, int place)
{
    return !sheet.side(SheetPlace{1, place}.next()).is_open();
}

// Asks while the cell is marked.
template <class Ask>
auto ask_beside(KnockoutView &view, SheetPart part, int place, Ask ask)
{
    view.mark_cell(part, place);
    // The guard removes the mark however the question ends, also by an exception.
    const auto end = qScopeGuard([&] { view.unmark_cell(); });
    return ask();
}

// --- edits that end in a save ----------------------------------------------------------------------------

void carry_out(KnockoutView &view, int place, const std::function<bool(const FirstRoundEdit &edit)> &edit)
{
    if (!view.may_edit())
        return;
    // A copy, so the signal below has its eid without going back to the view.
    const Event event = view.event_drawn();
    const BusyPointer busy;
    // The edit answers whether entries have changed, and only then are listeners told. The refresh
    // follows either way, since the draw itself may have been saved with the same entries.
    if (edit({program().db, event, view.sheet(), place}))
        emit program().changes.entries_changed(event.eid);
    draw_window().refresh();
}

void replace(KnockoutView &view, int place)
{
    const qint64 reserve =
        ask_beside(view, SheetPart::Name, place, [&] { return choose_reserve(view, place); });
    // Zero means the dialog was closed without a choice. The edit runs after the mark is gone, as
    // its refresh may replace the view.
    if (reserve != 0)
        carry_out(view, place, [reserve](const FirstRoundEdit &edit) {
            return put_in_reserve(edit, reserve, countries_for_a_new_draw());
        });
}

void set_placeholder(KnockoutView &view, int place, Placeholder kind)
{
    carry_out(view, place, [kind](const FirstRoundEdit &edit) { return put_in_placeholder(edit, kind); });
}

void overide_names(KnockoutView &view, int place)
{
    const auto names = ask_beside(view, SheetPart::Name, place, [&] { return ask_short_names(view, place); });
    // No names means that the dialog was closed, so there is nothing to save.
    if (names)
        carry_out(view, place, [names](const FirstRoundEdit &edit) {
            return change_short_names(edit, names->first_round, names->sub_round);
        });
}

// --- their menu ------------------------------------------------------------------------------------------

struct MenuItem {
    const char *text;
    std::function<void(KnockoutView &view, int place)> run;
};

// A placeholder isn't offered for a place that already holds it, and short names can be changed
// for players alone. A place with a bye thus gets "replace", "set as wildcard" and "set as
// qualifier"; one with a player gets all five items.
std::vector<MenuItem> menu_items(Placeholder on_place)
{
    std::vector<MenuItem> items{{"replace", replace}};
    for (const auto &[text, kind] :
         {std::pair("set as bye", Placeholder::Bye), std::pair("set as wildcard", Placeholder::Wildcard),
          std::pair("set as qualifier", Placeholder::Qualifier)})
        if (kind != on_place)
            items.push_back(
                {text, [kind = kind](KnockoutView &view, int place) { set_placeholder(view, place, kind); }});
    if (on_place == Placeholder::None)
        items.push_back({"overide name", overide_names});
    return items;
}

// A press beside the menu closes it. Only a right one counts as a press in the draw as well: it opens the
// menu of another place, while a left one would enter a result.
class PlaceMenu : public QMenu {
public:
    explicit PlaceMenu(KnockoutView &view) : QMenu(&view)
    {
        // open_menu creates the menu with new and doesn't wait for it, so it has to delete itself
        // once closed.
        setAttribute(Qt::WA_DeleteOnClose);
        // Otherwise Qt may send the press that closed the menu on to the widget below it, and a
        // left one would arrive there too.
        setAttribute(Qt::WA_NoMouseReplay);
    }

protected:
    void mousePressEvent(QMouseEvent *event) override
    {
        // Worked out before the base class handles the press, because that may already close the
        // menu.
        const bool is_beside = !rect().contains(event->pos());
        QMenu::mousePressEvent(event);
        // The event's position is relative to the menu; the view needs its own coordinates. The
        // copy is posted rather than sent, so it arrives after this handler has returned, and Qt's
        // queue takes ownership of it.
        const QPoint position = parentWidget()->mapFromGlobal(event->globalPosition().toPoint());
        if (is_beside && event->button() == Qt::RightButton &&
            parentWidget()->visibleRegion().contains(position))
            QCoreApplication::postEvent(parentWidget(),
                                        new QMouseEvent(event->type(), position, event->globalPosition(),
                                                        event->button(), event->buttons(), {}));
    }
};

void open_menu(KnockoutView &view, int place);

void run(const MenuItem &item, int place)
{
    // This has to come before the edit, which works on the stored draw. It can replace the view,
    // so the place is passed on as a number and no view from before is used.
    const bool may_edit = draw_window().leave_draw(Draw::AfterNo::Stay);
    auto *view = qobject_cast<KnockoutView *>(draw_window().view()); // a save has made a new one
    if (!view)
        return; // another computer has deleted the draw
    if (may_edit)
        item.run(*view, place);
    else
        open_menu(*view, place);
}

void open_menu(KnockoutView &view, int place)
{
    // Tested again whenever the menu opens, also when run reopens it on a new view.
    if (is_decided(view.sheet(), place))
        return show_message("cannot modify round1 while match played, clear result first");
    auto *menu = new PlaceMenu(view);
    // The handler keeps its own copy of the item, because the list from menu_items is gone before
    // anything is picked.
    for (const MenuItem &item : menu_items(placeholder_kind(view.sheet().side(1, place).name)))
        on(menu->addAction(item.text), &QAction::triggered, menu, [item, place] { run(item, place); });
    // It has no handler: picking it just closes the menu.
    menu->addAction("cancel");

    view.mark_cell(SheetPart::Name, place);
    // Hiding covers a picked item as well as a press elsewhere. Picking in a dialog later marks
    // the cell anew through ask_beside.
    on(menu, &QMenu::aboutToHide, &view, [&view] { view.unmark_cell(); });
    // Both places of a match open the menu beside the upper name: for the lower one that is the
    // place before it, such as 5 for place 6.
    const QRect upper = view.name_place(SheetPlace{1, place}.half() == Half::Top ? place : place - 1);
    menu->popup(view.mapToGlobal(upper.topRight()));
}

// --- clicks beside the names -----------------------------------------------------------------------------

QString already_played(const char *what)
{
    return QString("cannot overide %1 when player has already played a ").arg(what) +
           program().config.words().match;
}

// A placeholder in doubles is refused first, whatever the state of the match. In singles it is
// treated like a player and may be given a country until the match is decided. An empty text lets
// the edit go on.
QString country_refusal(const KnockoutView &view, int place)
{
    const bool of_pairs = view.event_drawn().singdobs == "doubles";
    const Placeholder kind = placeholder_kind(view.sheet().side(1, place).name);
    if (of_pairs && kind != Placeholder::None)
        return "cannot overide " + side_of_placeholder(kind).name + " (country) in doubles";
    return is_decided(view.sheet(), place) ? already_played("country") : "";
}

// The member pointer lets country and seeding share these steps. The comparison is with the
// trimmed old value, so a stored "GER " answered with "GER" doesn't count as an edit. An empty
// answer does count if something was stored, since it clears the value; no answer at all means the
// dialog was closed.
void change_value(KnockoutView &view, int place, QString Side::*value, const std::optional<QString> &wanted)
{
    KnockoutSheet sheet = view.sheet();
    QString &changed = sheet.side(1, place).*value;
    if (!wanted || *wanted == trim_blanks(changed))
        return;
    changed = *wanted;
    view.take_edited(sheet, {{1, place}});
}

void edit_country(KnockoutView &view, int place)
{
    const QString refusal = country_refusal(view, place);
    if (!refusal.isEmpty())
        return show_message(refusal);
    const QString country = view.sheet().side(1, place).country;
    // Both dialogs have the same signature, so the choice is made once and the call below fits
    // either.
    const auto ask = view.event_drawn().singdobs == "doubles" ? ask_countries_of_pair : ask_country;
    change_value(view, place, &Side::country,
                 ask_beside(view, SheetPart::Country, place, [&] { return ask(&view, country); }));
}

void edit_seeding(KnockoutView &view, int place)
{
    if (is_decided(view.sheet(), place))
        return show_message(already_played("seeding"));
    const QString seeding = view.sheet().side(1, place).seeding;
    change_value(view, place, &Side::seeding,
                 ask_beside(view, SheetPart::Seed, place, [&] { return ask_seeding(&view, seeding); }));
}

void show_player(KnockoutView &view, int place)
{
    const QString name = view.sheet().side(1, place).name;
    // Byes and other names that aren't real ones have no player to show.
    if (is_real_name(name))
        PlayersFsSmall::init1(name);
}

} // namespace

void take_first_round_edits(KnockoutClicks &clicks)
{
    clicks.first_round_name_right_pressed = open_menu;
    clicks.position_clicked = show_player;
    clicks.country_clicked = edit_country;
    clicks.seed_clicked = edit_seeding;
}
