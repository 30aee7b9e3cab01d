/*
 * Resolves a destination's ID and type to a full location. The current location or the reference
 * data is tried first, and a request goes out only if that gives no text to show.
 */
#include "Core/Links/LinkedDestination.h"

#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetDestinationInfoRequestConfig.h"

RequestHandle findLinkedDestination(const UfiWithType &place, const LinkedDestinationFound &completion)
{
    // Only the ID comes from the link, so that a link can't put its own texts on the screen.
    const auto known = place.ufi == Location::currentLocation
        ? RZCurrentLocationProvider::sharedProvider()->currentLocation()
        : locationFromDictionary(QVariantMap{{"dest_id", place.ufi}, {"dest_type", place.typeString()}});
    if (!orEmpty(known).string().isEmpty()) {
        completion(known, {});
        return {};
    }
    // The key joins type and ID, such as "city|-2167973".
    const RZKGetDestinationInfoRequestConfig request({place.typeString() + '|' + QString::number(place.ufi)});
    return backend().send(request, [completion](const QVariant &response, const Error &error) {
        const auto found = locationsFromDestinationInfo(response);
        // Without a match, null goes out together with the error, if there is one; of several
        // matches the first counts.
        completion(found.empty() ? nullptr : found.front(), error);
    });
}
