#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// A result card's texts about the property. Each is empty if it doesn't apply.

// Includes the stars.
AttributedString hotelNameLabelForHotel(const Hotel &hotel);
// "Apartment"; empty for hotels with stars.
AttributedString hotelTypeForHotel(const Hotel &hotel);
// Whether the experiment shows the property type as a tag.
bool showsHotelTypeAsTag(const Hotel &hotel);
AttributedString matchForYouAttributedStringForHotel(const Hotel &hotel);
// "Superb, 9.1", and what guests praise.
AttributedString reviewStringWithHotel(const Hotel &hotel);
AttributedString freeWifiAvailableForHotel(const Hotel &hotel);
// The distance from the searched address.
AttributedString distanceToAddressAttributedStringForHotel(const Hotel &hotel);

// Call this when the user sees the card.
void trackReviewStringWithHotel(const Hotel &hotel);
