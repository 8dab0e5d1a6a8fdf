#include "draw/side.h"

Side side_of_row(const Row &match, Half half)
{
    if (half == Half::Top)
        return {match.text("mtttt"),     match.text("mtfrn"), match.text("mttag"), match.text("mt_country"),
                match.text("mtseeding"), match.text("mtar"),  match.text("mtsex")};
    return {match.text("mbttt"),     match.text("mbfrn"), match.text("mbtag"), match.text("mb_country"),
            match.text("mbseeding"), match.text("mbar"),  match.text("mbsex")};
}
