#include "draw/event_draw.h"

MatchPlay match_play_of_row(const Row &match)
{
    return {match.number("sid"),         match.text("match_state"),       match.text("scheduledate"),
            match.text("nbat"),          match.text("matchtime"),         match.number("cid"),
            match.number("matchnumber"), match.number("matchnumber_live")};
}
