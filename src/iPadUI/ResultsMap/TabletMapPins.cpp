/*
 * Supplies and styles the pins of the results map. dequeueTabletPin() returns a view that suits
 * the kind of annotation, and configureTabletPin() gives a hotel's view its image, number and
 * callout. It can run many times on the same view, so it works out the whole look anew from the
 * hotel and the given state.
 */
#include "iPadUI/ResultsMap/TabletMapPins.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPinAnnotationView.h"
#include "UI/Maps/Annotations/DestinationAnnotation.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Maps/Pins/HotelPins.h"
#include "UI/Maps/Pins/RZSRVectorMapIconsProvider.h"

static bool isInVariant(const char *experiment)
{
    return RZFlatExperimentsController::sharedController().trackVariantByDeviceType(experiment) != 0;
}

static bool isMarkedAsLumaro(const Hotel &hotel)
{
    // The experiment is asked only for hotels that have a freebie and are not deals already.
    return hotel.isLumaroDeal
        || (RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel) && isInVariant("lumaro_freebie_hotels_on_map"));
}

static UIImage plainImage(const RZSRVectorMapIconsProvider &icons)
{
    // The qualified call skips the override in RZSRVectorMapIconsProvider, which
    // configureTabletPin() uses in the other case.
    if (!icons.small)
        return icons.RZSRMapIconsProvider::image();
    if (icons.presentInSR)
        return UIImage::named("pin_dot_small");
    return UIImage::named(icons.roomsAvailable ? "pin_dot_empty_small" : "pin_geo_unavailable_small");
}

static std::shared_ptr<UIView> detailButton()
{
    const auto button = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    button->setBounds({0, 0, 44, 44});
    return button;
}

std::shared_ptr<MKAnnotationView> dequeueTabletPin(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    if (std::dynamic_pointer_cast<HotelAnnotation>(annotation)) {
        const auto pin = map.reusableAnnotationView(annotation, "identifier1");
        // A reused view keeps its button, so only a view without one gets it.
        if (!pin->rightCalloutAccessoryView())
            pin->setRightCalloutAccessoryView(detailButton());
        return pin;
    }
    if (!std::dynamic_pointer_cast<DestinationAnnotation>(annotation))
        return nullptr;
    const auto pin = map.reusableAnnotationView<MKPinAnnotationView>(annotation, "identifier2");
    pin->setCanShowCallout(true);
    return pin;
}

void configureTabletPin(MKAnnotationView &view, const HotelAnnotation &annotation, const TabletPinState &state)
{
    const Hotel &hotel = *annotation.hotel();
    RZSRVectorMapIconsProvider icons;
    icons.selected = state.isSelected;
    icons.presentInSR = annotation.isRelevant();
    icons.roomsAvailable = !icons.presentInSR && hasAvailableRooms(hotel);
    // Tests whether an index is set and not its value, so the first row counts too: index 0 shows
    // as "1".
    icons.numbered = icons.presentInSR && state.listIndex;
    icons.heart = icons.presentInSR && !icons.numbered && LovedHotels::current().hotelIsLoved(hotel);
    // Numbered pins and those with a heart stay large even on a crowded map.
    icons.small = state.isSmall && !icons.numbered && !icons.heart;
    if (icons.small)
        icons.shadowSize = 1.4;

    const bool canShowLumaroInfo = isInVariant("sr_map_lumaro_info");
    icons.lumaro = canShowLumaroInfo && isMarkedAsLumaro(hotel);
    showPin(view,
            {canShowLumaroInfo ? icons.image() : plainImage(icons),
             icons.numbered ? QString::number(*state.listIndex + 1) : QString()});
    // A small pin takes no taps and shows no callout.
    view.setCanShowCallout(!icons.small);
    view.setEnabled(!icons.small);
    // Keeps numbered pins above their neighbours. A view that the map has not placed yet may have
    // no superview.
    if (icons.numbered && view.superview())
        view.superview()->bringSubviewToFront(&view);
}
