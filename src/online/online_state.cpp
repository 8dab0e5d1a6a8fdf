/*
 * Keeps the state of online entries and withdrawals as one text, "entries^withdrawals", in the
 * local account table. Setting a state asks the service first and then rewrites the stored text;
 * refreshing stores the service's answer as it is. Reading takes the text apart and does not
 * contact the service.
 */
#include "online/online_state.h"

#include "core/text.h"

static void store_state(Program &program, const QString &state)
{
    store_online_tournament(program, {{"entries_withdrawals", state}});
}

OnlineState read_online_state(Program &program)
{
    const QString state =
        program.init_db.text("select entries_withdrawals from acct_online_tournament where custid=?",
                             {program.config.text("app.custid")});
    // "open^closed" gives entries "open" and withdrawals "closed". Without a caret the withdrawals
    // stay empty, which means not known.
    return {trim_blanks(state.section('^', 0, 0)), trim_blanks(state.section('^', 1))};
}

ServiceAnswer set_online_state(Program &program, const QString &tp, const Status &status)
{
    ServiceAnswer answer = ask_for_default_account(program, "set_state", {{"tp", tp}}, status);
    if (!answer.refusal.isEmpty())
        return answer;
    // The stored state supplies the half that `tp` does not name: "openentries" on "closed^closed"
    // gives "open^closed".
    OnlineState state = read_online_state(program);
    // Whatever does not start with "open" counts as closed.
    const QString new_state = tp.startsWith("open") ? "open" : "closed";
    if (tp.contains("entries"))
        state.entries = new_state;
    if (tp.contains("withdrawals"))
        state.withdrawals = new_state;
    store_state(program, state.entries + "^" + state.withdrawals);
    return answer;
}

ServiceAnswer refresh_online_state(Program &program, const Status &status)
{
    ServiceAnswer answer = ask_for_default_account(program, "getstateentrieswithdrawals", {}, status);
    if (answer.refusal.isEmpty())
        store_state(program, answer.data);
    return answer;
}
