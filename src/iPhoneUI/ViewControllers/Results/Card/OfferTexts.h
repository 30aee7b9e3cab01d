#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// What a result card says about the price and about what makes the offer a good one. A text is empty where there is
// nothing to say.

// For the whole stay, or that nothing is left.
AttributedString priceStringForHotel(const Hotel &hotel, int numberOfNights);
// For how many guests the price is, when that isn't a couple in one room.
AttributedString groupSearchRecommendationForHotel(const Hotel &hotel);
// Whether the company of a business traveller pays that much.
AttributedString budgetConformityForHotel(const Hotel &hotel);
AttributedString dealLabelForHotel(const Hotel &hotel);
AttributedString bonusPointsforHotel(const Hotel &hotel);
