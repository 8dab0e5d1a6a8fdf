/*
 * Tests the folders that group players, each test starting with two folders and a player in each.
 * Players refer to a folder by its id, with 0 for none.
 */
#include "players/folders.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct FoldersTest : testing::Test, TestTournament {
    qint64 club = *add_folder(db, "Club"), juniors = *add_folder(db, "Juniors");
    qint64 ann = add_player("Ann", "Lee", "female", club), bob = add_player("Bob", "Ray", "male", juniors);

    qint64 folder_of(qint64 pid) { return db.number("select fid from players where pid=?", {pid}); }
};

TEST_F(FoldersTest, have_different_names)
{
    EXPECT_FALSE(add_folder(db, " CLUB "));
    // The name belongs to the other folder, whatever its case.
    EXPECT_FALSE(rename_folder(db, juniors, "club"));
    // A folder's own name does not count as taken, so its case can be changed; the blanks around
    // it go.
    EXPECT_TRUE(rename_folder(db, club, " CLUB "));
    EXPECT_EQ(folder_lines(db), (std::vector<Line>{{"CLUB", club}, {"Juniors", juniors}}));
}

TEST_F(FoldersTest, hold_a_player_once)
{
    assign_folder(db, {ann, bob}, juniors);
    EXPECT_EQ(folder_of(ann), juniors);
    assign_folder(db, {bob}, 0);
    // Taking Bob out must not touch Ann, who is in the same folder by now.
    EXPECT_EQ(folder_of(ann), juniors);
    EXPECT_EQ(folder_of(bob), 0);
}

TEST_F(FoldersTest, leave_their_players_when_deleted)
{
    delete_folders(db, {club, juniors});
    EXPECT_TRUE(folder_lines(db).empty());
    EXPECT_EQ(folder_of(ann), 0);
    EXPECT_EQ(folder_of(bob), 0);
}

} // namespace
