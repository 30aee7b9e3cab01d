/*
 * Turns a reservation into the pins for its map and chooses the image for each type of pin. The
 * property comes first, followed by the searched address, the train stations and the airports;
 * whatever has no valid coordinate is left out. The images are chosen separately, from the type
 * alone.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/PropertyMap/ReservedPropertyPins.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Transport/RZHotelTransportOptions.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

using Type = RZHotelLocationAnnotation::Type;

std::vector<std::shared_ptr<RZHotelLocationAnnotation>> pinsAroundReservedProperty(const RZCompletedResvana &resvana)
{
    std::vector<std::shared_ptr<RZHotelLocationAnnotation>> pins;
    // All pins pass through here, so the check of the coordinate covers every type.
    const auto add = [&](const CLLocationCoordinate2D &place, const QString &title, const QString &subtitle,
                         Type type) {
        if (CLLocationCoordinate2DIsValid(place))
            pins.push_back(std::make_shared<RZHotelLocationAnnotation>(place, title, subtitle, type));
    };
    const auto addDeparturePoints = [&](const std::vector<RZHotelTransportOption> &options, TranslationTag subtitle,
                                        Type type) {
        for (const RZHotelTransportOption &option : options) {
            // An option may lack a departure point. It is skipped, and the others still get their
            // pins.
            if (option.locationOfDeparturePoint)
                add(*option.locationOfDeparturePoint, option.localizedNameOfDeparturePoint,
                    translatedStringForTag(subtitle), type);
        }
    };
    const Hotel &hotel = *resvana.hotel;
    const QString address = localizedFullAddress(hotel);
    const QString position = QString::asprintf("(%.4f, %.4f)", hotel.location.longitude, hotel.location.latitude);
    // The subtitle falls back to the coordinates, so that it isn't blank without an address.
    add(hotel.location, hotel.localizedName(), address.isEmpty() ? position : address, Type::Hotel);
    constexpr double samePlace = 50, anotherArea = 30'000; // metres
    const double distance = metersBetween(hotel.location, resvana.searchedLocation);
    // Both limits are exclusive. An address 1,200 m away gets a pin; one at 50 m counts as the
    // property itself, and one at 30 km as another area.
    if (resvana.searchDataAvailable && distance > samePlace && distance < anotherArea)
        add(resvana.searchedLocation, resvana.searchedLocationName, translatedStringForTag("search_location"),
            Type::SearchedLocation);
    const RZHotelTransportOptions &transport = orEmpty(hotel.transportOptions);
    addDeparturePoints(transport.optionsFromTrainStation, "nearby_train_station"_tag, Type::TrainStation);
    addDeparturePoints(transport.optionsFromAirport, "nearby_airport"_tag, Type::Airport);
    return pins;
}

static UIImage composedPinImage(const QString &glyph)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(13), glyph, Qt::white);
    return mergeImages(UIImage::named("pin_hotel_empty"), imageFromIcon(*icon));
}

UIImage imageForAnnotationType(Type type)
{
    // Without a default case, compilers can warn when a type is added but not handled. Any other
    // value would be undefined behaviour at the end of the function.
    switch (type) {
    // Not among the types that pinsAroundReservedProperty() gives out.
    case Type::Plain: return UIImage::named("RZHotelLocationPin");
    case Type::Hotel: return UIImage::named("pin_hotel");
    case Type::SearchedLocation: return composedPinImage("ricon-search");
    case Type::TrainStation: return composedPinImage("ricon-train");
    case Type::Airport: return composedPinImage("ricon-airport");
    }
    Q_UNREACHABLE();
}
