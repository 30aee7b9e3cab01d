#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// "from 14:00 until 22:00", as far as the property says.
QString checkInString(const Hotel &hotel);
QString checkOutString(const Hotel &hotel);
// How long one can still check in today, or empty.
QString checkInUrgencyString(const Hotel &hotel);
