// The tournament's website: what the director has chosen, written into its folder.
#pragma once

#include "website/site.h"

// Where links lead out of the site.
struct SiteAddresses {
    QString servlet, custid; // of the online entry service
    QString homepage;        // where visitors get the program
    QString sequence;        // a new one of the service's
};

// Empties the folder first and writes the index last: a build that fails leaves none. Raises FileError that
// names the file.
void build_website(const SiteContent &content, const SiteAddresses &addresses, const Site &site);
