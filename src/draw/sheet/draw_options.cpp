/*
 * Builds a menu of a few commands followed by settings that are switched on and off. fill() starts
 * afresh for the given draw type, so it has to run again when the type changes. Choosing a setting
 * writes its opposite to the configuration and then rewrites that one line.
 */
#include "draw/sheet/draw_options.h"

#include "core/program.h"
#include "core/text.h"
#include "platform/message_box.h"
#include "shell/menu_items.h"

namespace {

struct Option {
    const char *text, *key;
    bool knockout_only = false;
};

constexpr Option options[] = {
    {"handles", "draw.imatch_handle_state"},
    {"split128", "draw.isplit128", true},
    {"byes thru auto", "draw.byes_thru_on_do_draw", true},
    {"times on image", "draw.itimesonimage"},
    {"country", "draw.icc"},
    {"hilight score", "draw.ihilightscorebox", true},
    {"save no prompt", "draw.iautosavechanges"},
    {"save as u go", "draw.isaveasugo"},
};

QString option_text(const Option &option)
{
    return (program().config.on(option.key) ? "*" : "") + QString(option.text);
}

} // namespace

DrawOptions::DrawOptions(QWidget *parent) : CommandMenu("Combo3", "select...", parent) {}

void DrawOptions::fill(const QString &drawtype)
{
    const bool is_knockout = drawtype == "ko";
    // The entries capture this helper by value, because they are run long after fill() has
    // returned.
    const auto run = [this](CommandId command) {
        shell().run_command(command);
        emit done();
    };
    clear_entries();
    add_item(this, "byes thru", CommandId::DrawByesThru, [run] { run(CommandId::DrawByesThru); });
    if (is_knockout)
        add_item(this, "search", CommandId::DrawSearch, [run] { run(CommandId::DrawSearch); });
    add_command("clear handles", [this] {
        emit clear_handles();
        emit done();
    });
    for (const Option &option : options) {
        const QString value = program().config.text(option.key);
        // A setting that holds neither "0" nor "1" cannot be toggled and gets no line.
        if ((option.knockout_only && !is_knockout) || (value != "0" && value != "1"))
            continue;
        // Taken before the entry is added, the count is its index. The position in the table would
        // not do, as options can be skipped.
        const int entry = count();
        const bool is_fixed_by_draw = option.key == QString("draw.isaveasugo");
        add_command(option_text(option), [this, option, entry, is_fixed_by_draw] {
            if (is_fixed_by_draw && program().shown_draw.is_shown) {
                show_message("cannot alter this setting while draw is loaded");
                return After::Stay;
            }
            program().change_setting(option.key, toggle_flag(program().config.text(option.key)));
            // The text is read back from the configuration, so the setting must be changed first.
            setItemText(entry, option_text(option));
            emit done();
            return After::Rest;
        });
    }
}
