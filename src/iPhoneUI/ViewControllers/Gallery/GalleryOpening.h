#pragma once

#include "UI/Navigation/Routes/GalleryRoutes.h"

// The handlers of the two routes.
bool openGallery(UIViewController &from, const GalleryRoute &route);
bool openHotelGallery(UIViewController &from, const HotelGalleryRoute &route);
