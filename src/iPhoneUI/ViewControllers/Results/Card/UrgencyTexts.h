#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// A result card's urgency texts. They are based on real data, and empty for sold-out properties.

AttributedString latestResvanaStringWithHotel(const Hotel &hotel);
// Warns that today's check-in closes soon or that few rooms are left.
AttributedString checkinOrHotelUrgencyForHotel(const Hotel &hotel);

enum class CreditCardRule { Needed, NotNeededForTonight, NeverNeeded };
CreditCardRule creditCardRuleForHotel(const Hotel &hotel);
