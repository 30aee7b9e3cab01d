#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Texts about a property in the colours and fonts of the brand.

// The name, the class in stars or dots, and the mark of the partners that travellers like best.
AttributedString attributedHotelNameString(const Hotel &hotel, const QColor &textColor, const UIFont &font);
// The same without the name.
AttributedString hotelIcons(const Hotel &hotel, const UIFont &font);

// "-13% €210": the discount, and what the property costs without it, struck through.
AttributedString discountStringWithSize(const Hotel &hotel, double fontSize);

AttributedString attributedReviewScore(const Hotel &hotel);
AttributedString attributedReviewDescriptiveScore(const Hotel &hotel);
AttributedString attributedReviewCount(const Hotel &hotel);
