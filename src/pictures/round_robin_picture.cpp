/*
 * Builds the picture of one event in two steps: records and options are first turned into a group,
 * a look and a layout, and these then go into a painting function that the caller runs with a
 * painter of its own. The function captures copies of layout and look and a share of the group,
 * none of its arguments, so painting reads no records.
 */
#include "pictures/round_robin_picture.h"

#include "draw/roundrobin/round_robin_painting.h"

namespace {

std::shared_ptr<RoundRobin> read_group(const Records &records, qint64 eid, const PicturedEvent &event,
                                       const PictureOptions &options)
{
    std::vector<RoundRobinRow> rows;
    each_match(records, eid, [&](const Row &match) { rows.push_back(round_robin_row(match)); });
    // Goes over the rows before the group is built from them, so the group gets no times either.
    if (!options.with_times)
        for (RoundRobinRow &row : rows)
            row.play = {};
    std::shared_ptr<RoundRobin> group = round_robin_of(event.drawsize, rows, scoring_of(event.pts));
    group->timestamp_text = event.timestamp_text;
    return group;
}

GridLook look_of(const PicturedEvent &event, const PictureOptions &options)
{
    GridLook look;
    look.titles = {event.tournament_name, event.event_name};
    look.words = options.words;
    look.is_picture = true;
    look.with_shades = options.with_shades;
    // An event whose pts is 0 gets "ko" here, one with any other value "scores are points".
    look.unknown_scoring = event.pts == 0 ? "ko" : "scores are points";
    return look;
}

} // namespace

DrawPicture round_robin_picture(const Records &records, qint64 eid, const PicturedEvent &event,
                                const PictureOptions &options)
{
    const DrawKind kind{"rr", event.drawsize};
    const std::shared_ptr<RoundRobin> group = read_group(records, eid, event, options);
    const GridLook look = look_of(event, options);
    const RoundRobinLayout layout(event.drawsize, {}, PlayerList::WholeLines);
    return {kind, *size_of_kind(kind), [group, layout, look](QPainter &painter) {
                paint_grid(painter, *group, layout, look);
                paint_site_label(painter, in_pixels(layout.site_label()));
            }};
}
