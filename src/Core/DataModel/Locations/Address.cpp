/*
 * Turns a geocoder's placemark into a Location, and saves and loads it. withPlacemark() settles on
 * a name, gives the base class a dictionary in the form of a server's response, and then keeps the
 * placemark. encodeToDictionary() adds the placemark's parts to the base class's entries, and both
 * init methods read them back through loadFromDictionary(). Parts are stored through setParts(),
 * so that the coordinate follows them.
 */
#include "Core/DataModel/Locations/Address.h"

#include "Core/Localization/Strings/LocationsStrings.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static QString nameOf(const CLPlacemark &placemark)
{
    if (!placemark.name.isEmpty())
        return placemark.name;
    const QString &street = placemark.thoroughfare, &number = placemark.subThoroughfare;
    // Without a number the street alone is the name. Without a street the result is empty even if
    // the number is known, and withPlacemark() then returns null.
    if (street.isEmpty() || number.isEmpty())
        return street;
    return localizedIosBbAddressSearchAddress(street, number);
}

std::shared_ptr<const Address> Address::withPlacemark(const CLPlacemark &placemark)
{
    CLPlacemark parts = placemark;
    parts.name = nameOf(placemark);
    // A missing name is always a reason to give up, a missing country only in variants above 0.
    if (parts.name.isEmpty() || (parts.country.isEmpty() && trackVariant("geocode_address_return_nil") > 0))
        return nullptr;
    const auto address = std::make_shared<Address>();
    // The qualified call bypasses the override in Address, which would look for the placemark's
    // parts in this dictionary. A placemark without a country code counts as "us" here, while
    // parts() still reports an empty code.
    const bool isRead = address->Location::initFromRemoteDictionary({
        {"dest_type", "reverse_geocoded"},
        {"dest_id", geocodedAddress},
        {"name", parts.name},
        {"label", localizedIosBbAddressSearchLocationAddress(parts.locality, parts.country)},
        {"cc1", parts.ISOcountryCode.isEmpty() ? "us" : parts.ISOcountryCode},
        {"nr_hotels", 0},
    });
    // Comes after the base class has read its entries, so that the placemark's coordinate is the
    // one that stays.
    address->setParts(parts);
    return isRead ? address : nullptr;
}

void Address::setParts(const CLPlacemark &parts)
{
    parts_ = parts;
    // Without a location the coordinate is reset to a default one, so none is left over from
    // earlier parts.
    setCoordinate(parts.location.value_or(CLLocationCoordinate2D()));
}

QVariantMap Address::encodeToDictionary() const
{
    QVariantMap saved = Location::encodeToDictionary();
    // Loading goes through the same table of keys and members, so a text added there is both saved
    // and read back.
    for (const auto &[key, text] : placemarkTexts) {
        if (!(parts_.*text).isEmpty())
            saved.insert(key, parts_.*text);
    }
    if (!parts_.areasOfInterest.isEmpty())
        saved.insert("areasOfInterest", parts_.areasOfInterest);
    if (const auto &location = parts_.location)
        saved.insert("location", QVariantMap{{"latitude", location->latitude}, {"longitude", location->longitude}});
    if (const auto &region = parts_.region) {
        QVariantMap savedRegion{
            {"latitude", region->center.latitude}, {"longitude", region->center.longitude}, {"radius", region->radius}};
        if (!region->identifier.isNull())
            savedRegion.insert("identifier", region->identifier);
        saved.insert("region", savedRegion);
    }
    return saved;
}

bool Address::initFromDictionary(const QVariantMap &saved)
{
    // If the base class fails, the parts stay as they were.
    if (!Location::initFromDictionary(saved))
        return false;
    loadFromDictionary(saved);
    return true;
}

bool Address::initFromRemoteDictionary(const QVariantMap &response)
{
    if (!Location::initFromRemoteDictionary(response))
        return false;
    loadFromDictionary(response);
    return true;
}

void Address::loadFromDictionary(const QVariantMap &dictionary)
{
    const auto coordinateIn = [](const QVariantMap &place) {
        return CLLocationCoordinate2D{doubleForKey(place, "latitude"), doubleForKey(place, "longitude")};
    };
    // Filled from scratch and stored at the end, so nothing of the earlier placemark survives.
    CLPlacemark parts;
    for (const auto &[key, text] : placemarkTexts)
        parts.*text = stringForKey(dictionary, key);
    parts.areasOfInterest = arrayOfStringsForKey(dictionary, "areasOfInterest");
    parts.location = coordinateIn(dictionaryForKey(dictionary, "location"));
    // An empty map means that there is no region, and parts.region stays unset.
    if (const QVariantMap region = dictionaryForKey(dictionary, "region"); !region.isEmpty())
        parts.region = {coordinateIn(region), doubleForKey(region, "radius"), stringForKey(region, "identifier")};
    setParts(parts);
}
