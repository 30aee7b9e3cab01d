#include "Core/Networking/LocationCalls/CitySearch.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetBiggestCitiesRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKGetNearbyCitiesRequestConfig.h"
#include "FoundationExtensions/Sequences.h"

static std::shared_ptr<const City> cityFromResponse(const QVariant &entry)
{
    QVariantMap answer = entry.toMap();
    answer.insert("dest_type", "city");
    answer.remove("label"); // a city's own subtitle reads better
    const auto city = std::make_shared<City>();
    return city->initFromRemoteDictionary(answer) ? city : nullptr;
}

static std::shared_ptr<Cancellable> search(const RZKRequisition &request, DispatchQueue queue, CitiesFound completion)
{
    return RZMobileBackendService::instance().send(
        request, std::move(queue), [completion = std::move(completion)](const QVariant &answer, const Error &error) {
            const auto cities = mapped(answer.toList(), cityFromResponse);
            completion({cities.begin(), cities.end()}, error);
        });
}

std::shared_ptr<Cancellable> nearestCitiesForCoordinate(const CLLocationCoordinate2D &coordinate, qint64 ignoredCity,
                                                        DispatchQueue queue, CitiesFound completion)
{
    RZKGetNearbyCitiesRequestConfig request(float(coordinate.latitude), float(coordinate.longitude));
    request.exclude = {ignoredCity};
    return search(request, std::move(queue), std::move(completion));
}

std::shared_ptr<Cancellable> biggestCitiesInCountry(const CountryCode &country, int limit,
                                                    const MKCoordinateRegion &region, DispatchQueue queue,
                                                    CitiesFound completion)
{
    if (!country)
        return nullptr;
    RZKGetBiggestCitiesRequestConfig request(country, QString::number(limit));
    const auto &[center, span] = region;
    if (span.latitudeDelta != 0 && span.longitudeDelta != 0 && CLLocationCoordinate2DIsValid(center))
        request.setRegion(region);
    return search(request, std::move(queue), std::move(completion));
}
