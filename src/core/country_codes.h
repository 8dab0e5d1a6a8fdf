// The countries that the program ships, by the codes that sports results use.
#pragma once

#include <vector>

struct CountryCode {
    const char *code, *country;
};

// In the order of their names.
const std::vector<CountryCode> &country_codes();
