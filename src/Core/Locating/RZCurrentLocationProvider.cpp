/*
 * Keeps the user's latest position and derives from it an address, a locality and a location
 * object for the search. A new coordinate clears the old address, informs the observers and starts
 * reverse geocoding, whose answer arrives later on the main queue and fills in the address. The
 * location object is built on demand and dropped whenever the coordinate, the address or the
 * language changes.
 */
#include "Core/Locating/RZCurrentLocationProvider.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Positioning/CLGeocoder.h"

// Uses the street only together with a locality. With no locality the result is empty, even if the
// street is known.
static QString addressOf(const CLPlacemark &placemark)
{
    if (placemark.thoroughfare.isEmpty() || placemark.locality.isEmpty())
        return placemark.locality;
    return translatedStringForTag("current_loc_address", placemark.thoroughfare, placemark.locality);
}

RZCurrentLocationProvider::RZCurrentLocationProvider()
    : languageChanges_(
          NotificationCenter::observe(RZLanguageChange, [this](const Notification &) { updateLocalizedStrings(); }))
{
}

const std::shared_ptr<RZCurrentLocationProvider> &RZCurrentLocationProvider::sharedProvider()
{
    return singleton([] { return std::make_shared<RZCurrentLocationProvider>(); });
}

CLLocationCoordinate2D RZCurrentLocationProvider::currentLocationCoordinate() const
{
    return currentLocationPosition_ ? currentLocationPosition_->coordinate : CLLocationCoordinate2D();
}

void RZCurrentLocationProvider::setCurrentLocationPosition(const CLLocation &position)
{
    // An unchanged coordinate still stores the newer position, but neither notifies observers nor
    // repeats the geocoding.
    if (currentLocationPosition_ && currentLocationPosition_->coordinate == position.coordinate) {
        currentLocationPosition_ = position;
        return;
    }
    // Both announcements must precede the first change, so that observers can still read the old
    // values.
    willChange("currentLocation");
    willChange("currentLocationCoordinate");
    currentLocation_ = nullptr;
    currentLocationPosition_ = position;
    // The old address belongs to the previous place and must not be shown with the new coordinate
    // while the search runs.
    setCurrentLocationAddress({});
    didChange("currentLocationCoordinate");
    didChange("currentLocation");
    findAddress();
}

void RZCurrentLocationProvider::findAddress()
{
    const auto take = [this](const std::vector<CLPlacemark> &placemarks, const Error &) {
        const CLPlacemark placemark = placemarks.empty() ? CLPlacemark() : placemarks.front();
        // A result without a locality leaves the last known one in place.
        if (!placemark.locality.isEmpty())
            setCurrentLocality(placemark.locality);
        const QString address = addressOf(placemark);
        // No placemarks at all clears the address, whereas a placemark that yields no address
        // leaves the current one untouched.
        if (!address.isEmpty() || placemarks.empty())
            setCurrentLocationAddress(address);
    };
    geocoding_ = CLGeocoder::reverseGeocodeLocation(
        currentLocationCoordinate(), ResvanaI18N::currentLanguageCode().code(), DispatchQueue::main(), take);
}

std::shared_ptr<const Location> RZCurrentLocationProvider::currentLocation() const
{
    // The cached object contains the coordinate, the address and a translated title, so code that
    // changes one of these has to reset it.
    if (!currentLocation_) {
        // Replaces a null string by an empty one that is not null.
        const QString subtitle = currentLocationAddress_.isEmpty() ? QString("") : currentLocationAddress_;
        currentLocation_ = std::make_shared<City>(0, translatedStringForTag("around_current_location"), subtitle,
                                                  CountryCode(), currentLocationCoordinate());
    }
    return currentLocation_;
}

void RZCurrentLocationProvider::setCurrentLocationAddress(const QString &address)
{
    if (currentLocationAddress_ != address) {
        willChange("currentLocation");
        currentLocation_ = nullptr;
        currentLocationAddress_ = address;
        didChange("currentLocation");
    }
    // Posted even if the address is the same, so listeners also hear of a search that brought
    // nothing new.
    NotificationCenter::post(RZCurrentLocationProviderAddressUpdated, this);
}

QString RZCurrentLocationProvider::currentLocationAddressOrStub() const
{
    return currentLocationAddress_.isEmpty() ? translatedStringForTag("around_current_location")
                                             : currentLocationAddress_;
}

// The title inside the cached object is in the old language, so the object is dropped and the next
// request builds it anew.
void RZCurrentLocationProvider::updateLocalizedStrings()
{
    willChange("currentLocation");
    currentLocation_ = nullptr;
    didChange("currentLocation");
}

const Fields &RZCurrentLocationProvider::fields() const
{
    // Extends the base class's fields. The names must match those given to willChange() and
    // didChange().
    static const Fields table = Object::fields().with({
        observable("currentLocation"),
        observable("currentLocationCoordinate"),
    });
    return table;
}
