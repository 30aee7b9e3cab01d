#pragma once

#include <QtGlobal>

// Stores the photo of the property whose reservation unlocks the guide, for use offline. Failures don't matter.
void storeHotelPhoto(qint64 ufi);
// When the user has signed out. Keeps the photos for reservations that stay on the device.
void removeUnusedHotelPhotos();
