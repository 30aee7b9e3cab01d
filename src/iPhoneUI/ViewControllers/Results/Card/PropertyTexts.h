#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// What a result card says about the property itself. A text is empty where the property gives no reason for it.

// With its stars.
AttributedString hotelNameLabelForHotel(const Hotel &hotel);
// "Apartment": hotels with stars need no such word.
AttributedString hotelTypeForHotel(const Hotel &hotel);
// Some see what kind of home it is on a tag.
bool showsHotelTypeAsTag(const Hotel &hotel);
AttributedString matchForYouAttributedStringForHotel(const Hotel &hotel);
// "Superb, 9.1", and what guests praise.
AttributedString reviewStringWithHotel(const Hotel &hotel);
AttributedString freeWifiAvailableForHotel(const Hotel &hotel);
// From the address that was searched.
AttributedString distanceToAddressAttributedStringForHotel(const Hotel &hotel);

// Call this when the user sees the card.
void trackReviewStringWithHotel(const Hotel &hotel);
