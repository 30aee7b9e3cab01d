#pragma once

#include <QtGlobal>

// Stores the photo of the property whose reservation unlocks the guide, for use offline. Failures don't matter.
void storeHotelPhoto(qint64 ufi);
