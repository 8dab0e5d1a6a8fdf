// The draws as pictures and as texts, and the page that links them.
#pragma once

#include "draw/texts/draw_texts.h"
#include "pictures/draw_picture.h"
#include "website/site.h"

// What the site's draws tell, wherever they are shown.
PictureOptions site_picture_options(const SiteContent &content);
DrawTextOptions site_text_options(const SiteContent &content);

void write_draw_pages(const SiteContent &content, const Site &site);
