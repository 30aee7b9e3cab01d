#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Texts about a property in the colours and fonts of the brand.

// "-13% €210": the discount and the original price, struck through.
AttributedString discountStringWithSize(const Hotel &hotel, double fontSize);

AttributedString attributedReviewScore(const Hotel &hotel);
AttributedString attributedReviewDescriptiveScore(const Hotel &hotel);
AttributedString attributedReviewCount(const Hotel &hotel);

// The name with the preferred-partner icon, with or without stars.
AttributedString attributedHotelNameStringWithTextColor(const Hotel &hotel, const QColor &color, const UIFont &font,
                                                        bool hidePreferredIcon = false);
AttributedString attributedHotelNameAndRatingStringWithTextColor(const Hotel &hotel, const QColor &color,
                                                                 const UIFont &font, bool hidePreferredIcon);
AttributedString attributedHotelRatingWithTextColor(const Hotel &hotel, const QColor &color, bool hidePreferredIcon);
AttributedString nameWithIcons(const Hotel &hotel);
AttributedString nameWithIconsRecents(const Hotel &hotel);

// The cheapest room's price; empty if no room has a price.
AttributedString minPriceFormatted(const Hotel &hotel, double fontSize = 14);
// "3 nights from €210", in red when little time or few rooms are left.
AttributedString priceStringWithNumberOfNights(const Hotel &hotel, int nights);

// The budget text shown to business travellers. Its background matches the badge.
AttributedString budgetConformityBadgeText(bool isWithinBudget);
