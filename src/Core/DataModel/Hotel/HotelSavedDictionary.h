#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The saved form of a property: enough to list it and open its page.
QVariantMap encodeToDictionary(const Hotel &hotel);
// Null when there is no record.
std::shared_ptr<Hotel> hotelFromDictionary(const QVariant &saved);
