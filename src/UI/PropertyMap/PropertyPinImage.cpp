/*
 * Chooses between two kinds of pin: a plain named image while the Lumaro variant is off, and
 * otherwise a bubble from the icons provider, marked for a deal or for freebies.
 */
#include "UI/PropertyMap/PropertyPinImage.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Maps/Pins/RZSRVectorMapIconsProvider.h"

static bool canShowLumaroInfo()
{
    return trackVariant(tagForDevice("sr_map_lumaro_info")) != 0;
}

static bool showsFreebiesOnMap(const Hotel &hotel)
{
    // The order matters: the experiment is tracked only for a property that has freebies.
    return RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel)
        && trackVariant(tagForDevice("lumaro_freebie_hotels_on_map")) != 0;
}

UIImage propertyPinImage(const Hotel &hotel)
{
    if (!canShowLumaroInfo())
        return UIImage::named(trackVariant("hp_map_improve_icon_consistency") != 0 ? "RZHotelLocationPin"
                                                                                   : "pin_hotel");
    RZSRVectorMapIconsProvider icons;
    // A deal settles the mark alone, so the freebies experiment isn't tracked then.
    icons.lumaro = hotel.isLumaroDeal || showsFreebiesOnMap(hotel);
    return icons.hotelBubbleImage();
}
