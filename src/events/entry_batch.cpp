/*
 * Enters a list of names or pairs into one event inside a single database transaction. For each
 * line run_batch() gets a decision from the entry rules, writes it and then tells the target about
 * it, so later lines are judged against earlier ones. The two public functions differ in the rule
 * they pass in, and one first checks that the two events fit. A refused line doesn't stop the
 * batch; it is reported in the result.
 */
#include "events/entry_batch.h"

#include "core/text.h"
#include "events/entry_rules.h"

namespace {

// Writes what was decided. Ids are read once and counted on from there.
class EntryWriter {
public:
    // The counters run on without asking the database again, so no other code may insert into
    // these two tables while the writer is in use.
    EntryWriter(Database &db, const Event &event, bool reserve)
        : db_(db),
          event_(event),
          reserve_(reserve),
          next_entry_(db.next_id("evententries", "ent_idx")),
          next_request_(db.next_id("rawdoublesentries", "rdidx"))
    {
    }

    void write(const EntryDecision &decision)
    {
        for (const Player &player : decision.entries)
            write_entry(player);
        for (const DoublesRequest &request : decision.requests)
            write_request(request);
    }

private:
    void write_entry(const Player &player)
    {
        db_.run("insert into evententries (ent_idx, eid, playerfname, playersname, player, rating, ranking,"
                " country, reserve, ar, psex, en, eventfee, sd)"
                " values (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, 'singles')",
                {next_entry_++, event_.eid, player.fname, player.sname, trim_blanks(player.player),
                 player.rating, player.ranking, player.country, reserve_, availability_mark(player),
                 player.sex, event_.eventname, event_.fee});
    }

    void write_request(const DoublesRequest &request)
    {
        Player partner;
        partner.fname = partner.sname = "preq"; // partner required
        partner.player = "preq preq";
        if (request.partner)
            partner = *request.partner;
        // The mark for the second player is "free" with a real partner and empty when the
        // placeholder fills the partner's columns.
        db_.run("insert into rawdoublesentries (rdidx, eid, playerfname, playersname, player, partnerfname,"
                " partnersname, partnername, p1, p2, p1sex, p2sex, en)"
                " values (?, ?, ?, ?, ?, ?, ?, ?, 'free', ?, ?, ?, ?)",
                {next_request_++, event_.eid, request.player.fname, request.player.sname,
                 trim_blanks(request.player.player), partner.fname, partner.sname,
                 trim_blanks(partner.player), request.partner ? "free" : "", request.player.sex, partner.sex,
                 event_.eventname});
    }

    Database &db_;
    const Event &event_;
    bool reserve_;
    qint64 next_entry_, next_request_;
};

template <class Decide>
BatchResult run_batch(Database &db, const EntryBatch &batch, Decide decide)
{
    return db.transaction([&] {
        EntryTarget target(db, require_event(db, batch.target));
        EntryWriter writer(db, target.event(), batch.as_reserve || target.event().drawdone);
        BatchResult result;
        // Tells what the caller asked for. Singles entries that became reserves because the draw
        // is made don't set it, and neither do doubles, whose requests carry no reserve mark.
        result.as_reserve = batch.as_reserve && target.event().singdobs == "singles";
        int handled = 0;
        for (const QString &line : batch.lines) {
            batch.progress(++handled);
            // Decide, write, remember: with the same name on two lines, the second is refused as
            // already entered because the first was remembered.
            const EntryDecision decision = decide(line, target);
            writer.write(decision);
            target.remember(decision);
            // A pair kept together counts as 1, a pair split into two entries as 2.
            result.added += static_cast<int>(decision.entries.size() + decision.requests.size());
            result.refusals += decision.refusals;
        }
        return result;
    });
}

} // namespace

BatchResult add_entries_of_event(Database &db, qint64 source, const EntryBatch &batch)
{
    const Event from = require_event(db, source);
    const QString refusal = refuse_events(from, require_event(db, batch.target));
    if (!refusal.isEmpty())
        return {.refusal = refusal, .refusals = {}};
    return run_batch(db, batch, [&](const QString &line, const EntryTarget &target) {
        return decide_entry(from, line, target);
    });
}

BatchResult add_players(Database &db, const EntryBatch &batch)
{
    return run_batch(db, batch, decide_player);
}
