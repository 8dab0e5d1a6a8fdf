/*
 * Loads pictures in the window behind GifLoad, prints them to PDF and checks where they stand on
 * the page and what is said when something is wrong. The file dialogs are scripted: each loading
 * takes the next of files.paths. The clicks are passed to open() as steps that run once the window
 * is there.
 */
#include "pictures/printing/load_draw_gif.h"

#include "pictures/picture_sizes.h"
#include "platform/gif.h"
#include "platform/text_files.h"
#include "register.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

#include <QFile>

namespace {

struct LoadGif : testing::Test, TestShell {
    PdfPrinter printer;
    ScriptedFileDialogs files;

    LoadGif() : TestShell(register_all_windows) {}

    // The file is named after the height, so two pictures of equal height in one test would
    // overwrite each other.
    QString black_picture(const QSize &size)
    {
        const QString gif = folder.filePath(QString("%1.gif").arg(size.height()));
        QImage image(size, QImage::Format_RGB32);
        image.fill(Qt::black);
        EXPECT_TRUE(write_gif(gif, image));
        return gif;
    }
    void open(const std::function<void(QWidget *)> &steps)
    {
        // The steps must be set before the command that opens the window.
        when_window_opens(steps);
        running.run_command(CommandId::GifLoad);
    }
};

} // namespace

TEST_F(LoadGif, PrintsAPictureWhereItsKindGoes)
{
    // In percent of the printable area the picture reaches from 10 to 60 across and from 20 to 50
    // down.
    program().init_db.run("update prints set \"left\"=10, top=20, width=50, height=30 where drawsize=-64");
    files.paths = {black_picture(*size_of_kind({"ko", -64}))};
    open([&](QWidget *window) {
        click(window, "Command7"); // nothing is loaded yet
        click(window, "Command1");
        EXPECT_EQ(find<QComboBox>(window, "Combo1")->currentText(), "ko-64");
        type(find<QWidget>(window, "Text1"), "3");
        click(window, "Command7");
    });
    EXPECT_EQ(messages.take(), QStringList());
    // Three copies make three jobs, so the click before loading printed nothing.
    ASSERT_EQ(printer.jobs, 3);
    const QImage page = printer.page(2); // A4 in points, with margins of 10
    const auto is_black = [&](double x, double y) { return page.pixelColor(x, y) == Qt::black; };
    // The points lie one percent inside the edges, the ones below one percent outside. The
    // printable area is 595 - 20 = 575 wide and 842 - 20 = 822 high, so the left edge is at 10 +
    // 57.5.
    EXPECT_TRUE(is_black(10 + 575 * 0.11, 10 + 822 * 0.21) && is_black(10 + 575 * 0.59, 10 + 822 * 0.49));
    EXPECT_FALSE(is_black(10 + 575 * 0.09, 10 + 822 * 0.3) || is_black(10 + 575 * 0.61, 10 + 822 * 0.3));
    EXPECT_FALSE(is_black(10 + 575 * 0.3, 10 + 822 * 0.19) || is_black(10 + 575 * 0.3, 10 + 822 * 0.51));
}

TEST_F(LoadGif, AnUnknownSizeNeedsAKind)
{
    const QString gif = black_picture({30, 40}), text = folder.filePath("text.gif");
    // A text file with the ending of a picture, to be refused for its contents.
    ASSERT_TRUE(listbox_to_file({"no picture"}, text));
    files.paths = {gif, text};
    open([&](QWidget *window) {
        auto *kinds = find<QComboBox>(window, "Combo1");
        click(window, "Command1");
        click(window, "Command7");
        EXPECT_EQ(messages.take(), QStringList("must specify drawtype/size"));
        choose(kinds, "rr5");
        click(window, "Command1");
        EXPECT_EQ(messages.take(), QStringList("cannot read " + text));
        EXPECT_EQ(kinds->currentText(), "rr5");
        // The failed loading kept the earlier picture and its kind, so this prints the one job
        // counted at the end.
        click(window, "Command7");
        QFile::remove(gif);
        // The picture is still loaded, but printing needs its file again.
        click(window, "Command7");
    });
    EXPECT_EQ(messages.take(), QStringList("file not found: " + gif));
    EXPECT_EQ(printer.jobs, 1);
}
