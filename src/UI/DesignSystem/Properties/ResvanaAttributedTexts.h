#pragma once

#include "Platform/Text/AttributedString.h"

class Resvana;

// Used only in the catalogue.

AttributedString hotelNameAndStarsStr(const Resvana &stay);
// "2 nights, 2 rooms for up to 4 guests", with the nights in bold.
AttributedString nightsAndRoomsUpToGuestsAttributedString(const Resvana &stay, const TextAttributes &normal,
                                                          const TextAttributes &bold);
