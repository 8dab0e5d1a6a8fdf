/*
 * Checks three kinds of text made from a tournament: entries told player by player, entries as
 * comma-separated lines for other tools, and the table of matches. The fixture enters Ann in a
 * singles, in a pair with Bea and in a doubles request, while Zir enters nothing and so must not
 * appear among the entries. Names are spelled unevenly on purpose, since players have to be
 * recognised all the same.
 */
#include "interchange/entries_texts.h"

#include "doubles/raw_rows.h"
#include "interchange/schedule_table.h"
#include "support/drawn_events.h"

#include <gtest/gtest.h>

namespace {

struct EntriesTextsTest : testing::Test, TestTournament {
    EntriesTextsTest()
    {
        for (const char *name : {"Zir", "Ann", "Bea"})
            add_player(name, "Fox", "female");
        add_event("Singles");
        add_event("Pairs", "doubles");
        add_event("Mixed, open", "doubles");
        db.run("insert into evententries (eid, en, sd, player, p1name, partner, playerfname, playersname,"
               " partnerfname, partnersname) values (2, 'Pairs', 'doubles', 'Ann Fox / BEA fox', 'Ann Fox',"
               " 'Bea Fox', 'Ann', 'Fox', 'Bea', 'Fox')");
        add_entry(1, " ann fox ");
        db.run("update evententries set en='Singles', playerfname='Ann', playersname='Fox' where eid=1");
        add_raw_entry(db, 3, "f Ann Fox");
        // The texts below show the event's name beside the request, and it contains a comma.
        db.run("update rawdoublesentries set en='Mixed, open'");
    }
};

TEST_F(EntriesTextsTest, tell_of_each_player_the_events)
{
    // "r3" marks event 3 as a raw request. Ann and Bea come by name, although Zir was added first
    // and is missing here.
    EXPECT_EQ(brief_entries(db), (QStringList{"1,Singles", "2,Pairs", "3,Mixed, open", "",
                                              "players ( event ids they are in,r=raw doubles)", "",
                                              "Ann Fox(1,2,r3)", "Bea Fox(2)"}));
    // The partner is named as the pair spells her, hence "BEA fox", and a request without a
    // partner says "preq preq".
    EXPECT_EQ(expanded_entries(db),
              (QStringList{"players events,r:=raw doubles", "", "Ann Fox", "Singles", "Pairs(with BEA fox)",
                           "r:Mixed, open(with preq preq)", "", "Bea Fox", "Pairs(with Ann Fox)", ""}));
    db.run("delete from events");
    EXPECT_TRUE(brief_entries(db).isEmpty());
}

TEST_F(EntriesTextsTest, list_entries_for_other_tools)
{
    const QStringList events = {"------events--------",
                                "event id,eventname,singles/doubles,event sex,player/team/either,",
                                "1,Singles,singles,male,e,",
                                "2,Pairs,doubles,male,e,",
                                "3,Mixed, open,doubles,male,e,",
                                "",
                                "------event entries--------",
                                "event id,player first name,player second name,partner first name,partner "
                                "second name,"};
    // Resolved lines always have room for a partner, so the singles entry ends in empty fields,
    // whereas the other form writes it as "1,Ann,Fox," and puts requests under a heading of their
    // own.
    EXPECT_EQ(formatted_entries(db, DoublesForm::Resolved),
              events + QStringList({"1,Ann,Fox,,,", "2,Ann,Fox,Bea,Fox,", ""}));
    EXPECT_EQ(formatted_entries(db, DoublesForm::Requests),
              events + QStringList({"1,Ann,Fox,",
                                    "------raw doubles event entries (preq preq=partner required)--------",
                                    "3,Ann,Fox,preq,preq,", ""}));
}

TEST(ScheduleTable, HoldsTheMatchesThatCanBePlayed)
{
    DrawnEvents drawn;
    drawn.knockout(4);
    // 630 is 10:30 in minutes, 10 * 60 + 30. Only match 2 gets a day and time.
    drawn.db.run("update schedule set scheduledate='fri05oct07', nbat='nb ', matchtime='10:30',"
                 " matchtime_int=630, cid=2, matchnumber=1 where sid=2");
    Words words = drawn.program.config.words();
    // The word for a court can be changed, and the heading must follow it.
    words.court = "tee";
    const QStringList lines = schedule_table(drawn.db, words);
    // Four players make two first matches and a final; the heading and the two matches give 3
    // lines.
    ASSERT_EQ(lines.size(), 3); // the final waits for its players
    EXPECT_TRUE(lines[0].contains(",round,tee,day,time,"));
    // The heading and the rows must have the same number of columns.
    EXPECT_EQ(lines[0].count(','), lines[1].count(','));
    EXPECT_TRUE(lines[2].contains(",2,fri05oct07,nb 10:30,P3,P4,,,,4,")) << lines[2].toStdString();
}

} // namespace
