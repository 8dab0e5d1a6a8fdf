/*
 * Saves draws as picture files in a temporary folder and checks what comes back: the size that
 * tells the kind, the pixels, the names and the error when writing fails. Most tests call
 * save_draw_pictures through save(). The last one goes through the draw window and its file dialog
 * instead.
 */
#include "pictures/picture_files.h"

#include "draw/register.h"
#include "draw/sheet/draw_pictures.h"
#include "pictures/register.h"
#include "platform/controls/command_menu.h"
#include "platform/files.h"
#include "support/drawn_events.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <gtest/gtest.h>

namespace {

struct PictureFilesTest : testing::Test, DrawnEvents {
    // Ends with a slash because the names of the files are put straight behind it.
    QString pictures = folder.path() + "/";

    QStringList save(qint64 eid, const PictureOptions &options = {})
    {
        return save_draw_pictures(db, eid, options, pictures);
    }
};

TEST_F(PictureFilesTest, tell_their_kind_by_their_size)
{
    for (const PictureSize &known : picture_sizes()) {
        // A negative size is half of a draw twice as large: -64 needs a knockout of 128 and gives
        // two files.
        const int size = qAbs(known.kind.drawsize);
        const bool in_halves = known.kind.drawsize < 0;
        const qint64 eid = known.kind.drawtype == "rr" ? group(size) : knockout(in_halves ? 2 * size : size);
        const QStringList files =
            save(eid, {.in_halves = in_halves, .tournament_name = QString("Long Name ").repeated(20)});
        ASSERT_EQ(files.size(), in_halves ? 2 : 1);
        for (const QString &file : files)
            EXPECT_EQ(kind_of_size(QImage(file).size()), known.kind) << known.kind.name().toStdString();
    }
    EXPECT_EQ(kind_of_size({611, 205}), std::nullopt);
}

TEST_F(PictureFilesTest, hold_the_picture_unchanged)
{
    const QImage made = make_draw_pictures(db, group(3), {})[0].image();
    // Event 1 is the group made in the line above, the first event of a fresh database.
    const QImage read(save(1)[0]);
    // QImage finds images of different formats unequal, so both are brought to the same one first.
    EXPECT_EQ(read.convertToFormat(QImage::Format_Grayscale8),
              made.convertToFormat(QImage::Format_Grayscale8));
    // Two wrongly black pictures would also be equal, so the background is checked by itself.
    EXPECT_EQ(made.pixel(0, 0), qRgb(255, 255, 255));
}

TEST_F(PictureFilesTest, are_named_after_their_event)
{
    // Spaces and apostrophes are left out of the name, the dot stays.
    EXPECT_EQ(save(knockout(2, "St. John's Open")), QStringList(pictures + "draw_St.JohnsOpen.gif"));
    EXPECT_EQ(save(knockout(128, "Big"), {.in_halves = true}),
              (QStringList{pictures + "draw_Big1.gif", pictures + "draw_Big2.gif"}));
    // An event without a draw gives no files and no error.
    EXPECT_EQ(save(add_event("never drawn")), QStringList());

    // Remembers the names given out and compares them without regard to case. "draw_mensa.gif" is
    // taken by "draw_MensA.gif" and gets its number 7. The third name is then taken by that result
    // and gets its 8 as well.
    RunFileNames names;
    EXPECT_EQ(names.unused("draw_MensA.gif", 3), "draw_MensA.gif");
    EXPECT_EQ(names.unused("draw_mensa.gif", 7), "draw_mensa_7.gif");
    EXPECT_EQ(names.unused("draw_MensA_7.gif", 8), "draw_MensA_7_8.gif");
}

TEST_F(PictureFilesTest, are_never_said_to_be_written_when_they_were_not)
{
    const qint64 eid = knockout(2);
    pictures += "missing/";
    try {
        save(eid);
        // Reached only if save() returned as though the file had been written.
        FAIL();
    } catch (const FileError &error) {
        EXPECT_EQ(error.text(), "cannot write draw_Open.gif");
    }
}

TEST(SaveToImage, writes_the_draw_on_show)
{
    TestShell tournament([](Shell &shell) {
        register_draw(shell);
        register_pictures(shell);
    });
    const qint64 eid = tournament.add_event("womens singles");
    for (const char *name : {"Ann", "Bea"})
        tournament.add_entry(eid, name);
    emit program().changes.events_changed();
    auto *window = shell().window(Feature::Draw);
    auto *actions = find<CommandMenu>(window, "Combo1");
    choose(find<QComboBox>(window, "Combo2"), "(1)womens singles");
    choose(actions, "do draw");
    click(window, "Command1");

    ScriptedFileDialogs files;
    // Only the folder of the chosen path is used: "x" is dropped and the file gets the name of its
    // event.
    files.paths = {tournament.folder.path() + "/x"};
    choose(actions, "save to image");
    const QString file = tournament.folder.path() + "/draw_womenssingles.gif";
    EXPECT_EQ(tournament.messages.take(), QStringList("draw image saved to \n" + file));
    EXPECT_EQ(kind_of_size(QImage(file).size()), (DrawKind{"ko", 2}));
    // What was set does not belong to this shell, so it is taken back before other tests run.
    set_draw_pictures({});
}

} // namespace
