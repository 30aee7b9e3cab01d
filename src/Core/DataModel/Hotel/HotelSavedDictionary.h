#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The form in which records keep a property: what it takes to list it and to open its page.
QVariantMap encodeToDictionary(const Hotel &hotel);
// Null when there is no record.
std::shared_ptr<Hotel> hotelFromDictionary(const QVariant &saved);
