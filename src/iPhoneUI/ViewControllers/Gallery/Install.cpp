/*
 * Registers the two gallery functions as handlers of their route types.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Gallery/GalleryOpening.h"

void installGalleryScreens(FeatureRegistry &app)
{
    app.route<GalleryRoute>(openGallery);
    app.route<HotelGalleryRoute>(openHotelGallery);
}
