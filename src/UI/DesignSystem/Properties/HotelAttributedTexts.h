#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// Texts about a property in the colours and fonts of the brand.

// "-13% €210": the discount, and what the property costs without it, struck through.
AttributedString discountStringWithSize(const Hotel &hotel, double fontSize);

AttributedString attributedReviewScore(const Hotel &hotel);
AttributedString attributedReviewDescriptiveScore(const Hotel &hotel);
AttributedString attributedReviewCount(const Hotel &hotel);
