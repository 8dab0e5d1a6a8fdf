#include "pictures/picture_files.h"
#include "support/drawn_events.h"

#include <gtest/gtest.h>

namespace {

struct DrawPictureTest : testing::Test, DrawnEvents {
    QString pictures = folder.path() + "/";
};

TEST_F(DrawPictureTest, tells_its_kind_by_its_size)
{
    program.tournament_name = QString("Long Name ").repeated(20);
    for (const PictureSize &known : picture_sizes()) {
        const int size = qAbs(known.kind.drawsize);
        const bool in_halves = known.kind.drawsize < 0;
        const qint64 eid = known.kind.drawtype == "rr" ? group(size) : knockout(in_halves ? 2 * size : size);
        const QStringList files = save_draw_pictures({db, eid}, {.in_halves = in_halves}, pictures);
        ASSERT_EQ(files.size(), in_halves ? 2 : 1);
        for (const QString &file : files)
            EXPECT_EQ(kind_of_size(QImage(file).size()), known.kind) << known.kind.name().toStdString();
    }
    EXPECT_EQ(kind_of_size({611, 205}), std::nullopt);
}

} // namespace
