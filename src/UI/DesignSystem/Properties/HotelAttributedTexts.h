#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Texts about a property in the colours and fonts of the brand.

// "-13% €210": the discount, and what the property costs without it, struck through.
AttributedString discountStringWithSize(const Hotel &hotel, double fontSize);

AttributedString attributedReviewScore(const Hotel &hotel);
AttributedString attributedReviewDescriptiveScore(const Hotel &hotel);
AttributedString attributedReviewCount(const Hotel &hotel);

// The name with the mark of preferred properties; with or without stars.
AttributedString attributedHotelNameStringWithTextColor(const Hotel &hotel, const QColor &color, const UIFont &font,
                                                        bool hidePreferredIcon = false);
AttributedString attributedHotelNameAndRatingStringWithTextColor(const Hotel &hotel, const QColor &color,
                                                                 const UIFont &font, bool hidePreferredIcon);
AttributedString attributedHotelRatingWithTextColor(const Hotel &hotel, const QColor &color, bool hidePreferredIcon);
AttributedString nameWithIcons(const Hotel &hotel);
AttributedString nameWithIconsRecents(const Hotel &hotel);

// Of the cheapest room; empty when none has a price.
AttributedString minPriceFormatted(const Hotel &hotel, double fontSize = 14);
// "3 nights from €210", in red when there isn't much time or room left.
AttributedString priceStringWithNumberOfNights(const Hotel &hotel, int nights);

// What business travellers read about a price. The background is that of the badge which shows it.
AttributedString budgetConformityBadgeText(bool isWithinBudget);
