#pragma once

#include <memory>

class Hotel;

// Records in the reservation in progress which kind of pin led to the property.
void trackHotelChosenOnMap(const std::shared_ptr<Hotel> &hotel);
