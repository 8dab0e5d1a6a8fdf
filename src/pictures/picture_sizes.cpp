/*
 * Holds a fixed table of draw kinds with their pixel sizes and searches it in both directions,
 * answering nothing when no entry matches.
 */
#include "pictures/picture_sizes.h"

#include <algorithm>

const std::vector<PictureSize> &picture_sizes()
{
    // No two entries may share a size, because kind_of_size returns the first match. ko64 and
    // ko-64 differ by a single row of pixels, 1234 against 1235.
    static const std::vector<PictureSize> sizes{
        {{"ko", 2}, {361, 118}},    {{"ko", 4}, {414, 154}},    {{"ko", 8}, {514, 226}},
        {{"ko", 16}, {614, 370}},   {{"ko", 32}, {714, 658}},   {{"ko", 64}, {814, 1234}},
        {{"ko", -64}, {814, 1235}}, {{"ko", 128}, {914, 2386}}, {{"rr", 2}, {611, 204}},
        {{"rr", 3}, {611, 268}},    {{"rr", 4}, {611, 351}},    {{"rr", 5}, {611, 453}},
        {{"rr", 6}, {611, 574}},    {{"rr", 7}, {611, 714}},    {{"rr", 8}, {611, 886}},
    };
    return sizes;
}

std::optional<QSize> size_of_kind(const DrawKind &kind)
{
    const auto found = std::ranges::find(picture_sizes(), kind, &PictureSize::kind);
    return found == picture_sizes().end() ? std::nullopt : std::optional(found->size);
}

std::optional<DrawKind> kind_of_size(const QSize &size)
{
    const auto found = std::ranges::find(picture_sizes(), size, &PictureSize::size);
    return found == picture_sizes().end() ? std::nullopt : std::optional(found->kind);
}
