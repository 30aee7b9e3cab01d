#pragma once

#include "Gallery/RZGImage.h"

class Hotel;

// The property's own photos, and those of its guests.
RZGImages imagesForHotel(const Hotel &hotel);
RZGImages reviewImagesForHotel(const Hotel &hotel);
