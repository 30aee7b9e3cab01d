/*
 * Runs two kinds of city search against the backend. The public functions only prepare their
 * request; search() sends it, converts the entries and calls the completion on the given queue, so
 * both deliver results and errors alike.
 */
#include "Core/Networking/LocationCalls/CitySearch.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetBiggestCitiesRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKGetNearbyCitiesRequestConfig.h"
#include "FoundationExtensions/Sequences.h"

// Sets the type itself, whatever the entry says, so that it is read as a city. Returns null if the
// dictionary is rejected.
static std::shared_ptr<const City> cityFromResponse(const QVariant &entry)
{
    QVariantMap response = entry.toMap();
    response.insert("dest_type", "city");
    response.remove("label"); // a city's own subtitle reads better
    const auto city = std::make_shared<City>();
    return city->initFromRemoteDictionary(response) ? city : nullptr;
}

static RequestHandle search(const RZKRequisition &request, DispatchQueue queue, CitiesFound completion)
{
    return backend().send(request, std::move(queue),
                          [completion = std::move(completion)](const QVariant &response, const Error &error) {
                              // A response that is not a list gives no cities, and the error is
                              // passed on either way.
                              const auto cities = mapped(response.toList(), cityFromResponse);
                              completion({cities.begin(), cities.end()}, error);
                          });
}

RequestHandle nearestCitiesForCoordinate(const CLLocationCoordinate2D &coordinate, qint64 ignoredCity,
                                         DispatchQueue queue, CitiesFound completion)
{
    RZKGetNearbyCitiesRequestConfig request(float(coordinate.latitude), float(coordinate.longitude));
    request.exclude = {ignoredCity};
    return search(request, std::move(queue), std::move(completion));
}

RequestHandle biggestCitiesInCountry(const CountryCode &country, int limit, const MKCoordinateRegion &region,
                                     DispatchQueue queue, CitiesFound completion)
{
    if (!country)
        return {};
    RZKGetBiggestCitiesRequestConfig request(country, QString::number(limit));
    const auto &[center, span] = region;
    // A region with a zero span or an invalid center is left out, which widens the search to the
    // whole country.
    if (span.latitudeDelta != 0 && span.longitudeDelta != 0 && CLLocationCoordinate2DIsValid(center))
        request.setRegion(region);
    return search(request, std::move(queue), std::move(completion));
}
