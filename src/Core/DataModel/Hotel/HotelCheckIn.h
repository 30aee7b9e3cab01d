#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// "from 14:00 until 22:00"; unknown times are omitted.
QString checkInString(const Hotel &hotel);
QString checkOutString(const Hotel &hotel);
// The time left to check in today, or empty.
QString checkInUrgencyString(const Hotel &hotel);
