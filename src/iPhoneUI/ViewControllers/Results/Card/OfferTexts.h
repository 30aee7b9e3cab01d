#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// A result card's price and deal texts. Each is empty if it doesn't apply.

// The price of the whole stay, or "sold out".
AttributedString priceStringForHotel(const Hotel &hotel, int numberOfNights);
// The guests that the price covers, unless it is two adults in one room.
AttributedString groupSearchRecommendationForHotel(const Hotel &hotel);
// Whether the price is within a business traveller's company budget.
AttributedString budgetConformityForHotel(const Hotel &hotel);
AttributedString dealLabelForHotel(const Hotel &hotel);
AttributedString bonusPointsforHotel(const Hotel &hotel);
