/*
 * Holds the first value of each setting and serves it in two ways. add_missing_settings writes the
 * table into a database, one row for each key, and shipped_setting looks up a single key in memory
 * without touching a database. Both walk the same table and split its key texts at blanks, so a
 * new setting needs only an entry here to be known to both.
 */
#include "core/shipped_settings.h"

#include <QStringList>

const std::vector<ShippedSettings> &shipped_settings()
{
    // Keys that share a first value share an entry. Exactly one blank must separate them: split('
    // ') keeps empty parts, so two blanks in a row would yield an empty key. Neighbouring literals
    // are joined by the compiler, so a literal that is continued on the next line has to end in a
    // blank, or two keys melt into one. Values are text even for numbers and colours; 65535 is
    // 0x00FFFF, which is red 255, green 255, blue 0. In the filter values each field ends in "^",
    // so "1^1^1^1^1^1^0^" has seven fields.
    static const std::vector<ShippedSettings> settings = {
        // Start, file dialogs, preferences
        {"app.last_db_opened app.last_dir_opened help_url signup_url homepage_url default_domain", ""},
        {"open_last_db_on_start app.screenscrape double_click_auto_scroll app.fillrrvoids "
         "refresh_ac_on_do_draw vm6_export_include_prompts vm5_load_pull_tname app.usefootprint",
         "1"},
        {"include_next_round_pointers default_draw_type store_peek_vm5", "0"},
        {"on_file_save", "2"},
        {"app.text_top", "2"},
        {"app.text_left", "4"},
        {"app.admin_lines", "2"},
        {"app.ftp_timeout", "10"},

        // Colours, red in the lowest byte
        {"colors_backcolor", "16777215"},
        {"colors_textcolor", "0"},
        {"ko_score_highlite_color", "12648447"},
        {"current_marker_color", "65535"},
        {"footprint_color", "15853276"},

        // The sport's words
        {"app.generic_court", "court"},
        {"app.generic_courts", "courts"},
        {"app.generic_match", "match"},
        {"app.generic_matches", "matches"},
        {"app.generic_c", "c"},
        {"app.generic_m", "m"},

        // The default online account
        {"app.servlet app.custid app.password app.ftp_website_url", ""},
        {"app.ftp_user_affix app.ftp_password_affix", ""},

        // Players, folders, events, adding to events
        {"players_beep_ok folders_beep_ok events_beep_ok admin_events_delete_no_prompt", "0"},
        {"evt.checkerror", "1"},
        {"players_delete_filter players_folders_assign_filter players_import_export_filter", ""},
        {"players_addtoevent_filter folders_addtoevent_filter", "1^1^1^1^1^1^0^"},
        {"admin_events_manage_filter events_addtoevent_filter targetevents_addtoevent_filter "
         "draw_events_filter",
         "*^*^*^*^*^event number^"},

        // Draws and their prints, doubles
        {"draw.imatch_handle_state draw.isplit128 draw.byes_thru_on_do_draw draw.itimesonimage draw.icc "
         "draw.ihilightscorebox psd.check1 psd.check2 psd.check3",
         "1"},
        {"draw.iautosavechanges draw.isaveasugo force_draw_ignore_seeding resolve_autocomplete", "0"},

        // Results, days, courts, dealing matches
        {"addres.onsave", "close confirm"},
        {"hold_refresh_on_add_result dl.nbat dl.mins dl.check1 imaxdays imaxcid", "0"},
        {"dl.hrs", "9"},
        {"dl.minsadd", "60"},

        // Scheduling board
        {"schedule.empty_top schedule.live_top schedule.unf_top schedule.dead_top "
         "schedule.empty_top_cb schedule.live_top_cb schedule.unf_top_cb schedule.dead_top_cb "
         "schedule.empty_bottom schedule.live_bottom schedule.unf_bottom schedule.dead_bottom schedule.key",
         "1"},
        {"schedule_hfr_upper cb_hfr_upper schedule_hfr_lower", "0"},

        // Scheduling assistant
        {"be.empty_top_birdseye be.live_top_birdseye be.unf_top_birdseye be.dead_top_birdseye "
         "om.live_top_othermatches om.unf_top_othermatches om.dead_top_othermatches "
         "visual.empty visual.live visual.unf visual.dead lists_include lists_noday",
         "1"},
        {"lists_desc player_matches_order_by player_matches_order_by_asc_desc "
         "k_player_matches_order_by_asc_desc assistant_list4_hfr assistant_list3_hfr",
         "0"},
        {"k_player_matches_order_by", "7"},
        {"schedule.avgmatchtime", "60"},

        // Documents
        {"idocs.empty_bottom idocs.live_bottom idocs.unf_bottom idocs.dead_bottom "
         "idocs_live_top idocs_unf_top idocs_dead_top idocs.check2 idocs.check3 idocs.check4 idocs.check5 "
         "idocs.check7 idocs.check8 idocs.check12 idocs.check13",
         "1"},
        {"idocs.check1 idocs.check6 idocs.check9 idocs.check10 idocs.check11 idocs.check14 idocs.check15 "
         "idocs.check16 idocs_results_style",
         "0"},
        {"idocs_xtime", "2"},

        // Payments
        {"payments.pif payments.ob payments.neg payments.opt", "1"},
        {"payments.sort1 payments_hfr", "0"},
        {"payments.sort2", "3"},

        // Website
        {"ca.check1 ca.check2 ca.check3 ca.check4 ca.check6 ca.check8 ca.check10 ca.check11 ca.check12 "
         "ca.check13 ca.check14 ca.check15 ca.check17 ca.check20 ca.check22 ca.check23 ca.check24 "
         "ca.check25 ca.check26 ca.check27 ca.check28 ca.check31 ca.check32 ca.check33 "
         "entries_make players_make alias_page",
         "1"},
        {"ca.check5 ca.check7 ca.check9 ca.check16 ca.check18 ca.check19 ca.check21 ca.check29 ca.check30 "
         "entries_online players_online alias_pages",
         "0"},
        {"website_explicit", "2"},
        {"website_tournament", ""}, // whose pages lie in the website's folder: the file, and its copies
    };
    return settings;
}

// Suits a new database, where it writes every key, as well as a filled one, where it adds just the
// keys without a row. A first value changed in the table therefore does not reach a database that
// already has the key, and a renamed key gets a new row while the old one stays behind.
void add_missing_settings(Database &init_db)
{
    // One transaction around all the inserts, so that a failure in the middle does not leave some
    // of the new keys in and others out.
    init_db.transaction([&] {
        // The list from split owns copies of the keys, so it stays valid in the inner loop after
        // the temporary QString it was made from is gone.
        for (const ShippedSettings &shipped : shipped_settings())
            for (const QString &key : QString(shipped.keys).split(' '))
                init_db.run("insert or ignore into disk_vars (nm, value) values (?, ?)",
                            {key, shipped.value});
    });
}

QString shipped_setting(const QString &key)
{
    // Compares whole keys, with case. A plain search in the key text would go wrong, since
    // "idocs.check1" is also the start of "idocs.check10". The first entry that has the key
    // decides, as it does for the inserts above, where a later duplicate is ignored.
    for (const ShippedSettings &shipped : shipped_settings())
        if (QString(shipped.keys).split(' ').contains(key))
            return shipped.value;
    // An unknown key raises no error, so a mistyped one shows up only as an empty value at the
    // caller.
    return {};
}
