#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// What a result card says about how soon one has to decide. All of it is true, and nothing is said of a property that
// is sold out.

AttributedString latestResvanaStringWithHotel(const Hotel &hotel);
// That it gets late to check in today, or that few rooms are left.
AttributedString checkinOrHotelUrgencyForHotel(const Hotel &hotel);

enum class CreditCardRule { Needed, NotNeededForTonight, NeverNeeded };
CreditCardRule creditCardRuleForHotel(const Hotel &hotel);
