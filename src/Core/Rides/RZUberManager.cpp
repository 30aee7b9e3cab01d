/*
 * Gets price estimates from a ride service and hands a ride over to its application or web site.
 * rideParametersTo and setRidePickup fill the parameters, and encodedQuery turns them into the
 * query for both web and application addresses. getPrice keeps estimates per manager, while the
 * service address is shared by all managers.
 */
#include "Core/Rides/RZUberManager.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/AddressText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/URLLoading/URLSession.h"
#include "Platform/Views/UIApplication.h"

#include <QJsonDocument>

namespace {

const QByteArray applicationAddress = "uber://";

// Returned by reference so that setService can replace the address for later requests.
QUrl &rideService()
{
    return singleton([] { return QUrl(Bundle::main()->info().value("UberServiceURL").toString()); });
}

QString degrees(double value)
{
    // Six decimals also steady the cache key in getPrice: 45.7640431 and 45.7640434 both become
    // 45.764043.
    return QString::number(value, 'f', 6);
}

// The client identifier comes first.
QByteArray encodedQuery(const RideParameters &parameters)
{
    QByteArray query =
        "?client_id=" + QUrl::toPercentEncoding(Bundle::main()->info().value("UberClientIdentifier").toString());
    // The map is sorted by name, so equal parameters give equal queries, which the cache relies
    // on. Names and values are both encoded, so an ampersand in a property's name becomes %26 and
    // cannot split the query.
    for (const auto &[name, value] : parameters.asKeyValueRange())
        query += '&' + QUrl::toPercentEncoding(name) + '=' + QUrl::toPercentEncoding(value);
    return query;
}

QUrl serviceURL(const QByteArray &path, const RideParameters &parameters = {})
{
    // The path is relative, so it replaces whatever follows the last slash of the service address.
    // A base that ends in /v1/ keeps v1, but one that ends in /v1 loses it.
    return rideService().resolved(QUrl::fromEncoded(path + encodedQuery(parameters)));
}

} // namespace

RideParameters rideParametersTo(const Hotel &hotel)
{
    RideParameters parameters{{"action", "setPickup"},
                              {"pickup", "my_location"},
                              {"dropoff[nickname]", hotel.name},
                              {"dropoff[formatted_address]", withoutIsolates(fullAddress(hotel))}};
    if (hasLocation(hotel)) {
        parameters["dropoff[latitude]"] = degrees(hotel.location.latitude);
        parameters["dropoff[longitude]"] = degrees(hotel.location.longitude);
    }
    return parameters;
}

void setRidePickup(RideParameters &parameters, const QString &name, const CLLocationCoordinate2D &location)
{
    // This entry stands for the user's own location and would compete with the explicit pickup set
    // below.
    parameters.remove("pickup");
    parameters["pickup[nickname]"] = name;
    parameters["pickup[latitude]"] = degrees(location.latitude);
    parameters["pickup[longitude]"] = degrees(location.longitude);
}

RequestHandle RZUberManager::getPrice(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to,
                                      Completion completion)
{
    const QUrl url = serviceURL("estimates/price",
                                {{"start_latitude", degrees(from.latitude)},
                                 {"start_longitude", degrees(from.longitude)},
                                 {"end_latitude", degrees(to.latitude)},
                                 {"end_longitude", degrees(to.longitude)},
                                 {"languagecode", languageString_}});
    // The URL holds both points and the language, so it identifies an estimate fully. Entries stay
    // as long as the manager lives.
    if (cache_.contains(url)) {
        completion(cache_.value(url), {});
        return {};
    }

    const auto finish = [this, url, completion = std::move(completion)](const URLSessionTask::Outcome &outcome) {
        if (outcome.error)
            return completion({}, outcome.error);
        const QVariantMap response = QJsonDocument::fromJson(outcome.body).toVariant().toMap();
        const std::optional<RideEstimates> estimates = parseRideEstimates(response);
        // The body is parsed before the status is checked because a failed reply can carry its own
        // code. A code of 523 reaches the caller as RZUberErrorDistanceTooFar, and a reply without
        // one as RZUberErrorBadResponse. Failures are not cached, so the next call asks again.
        if (outcome.response.status != 200 || !estimates)
            return completion({}, Error(RZUberErrorDomain, response.value("code", RZUberErrorBadResponse).toInt()));
        cache_.insert(url, *estimates);
        completion(*estimates, {});
    };
    const auto task = URLSession(URLSessionConfiguration::ephemeral()).dataTask({.url = url});
    // finish uses cache_ through a plain this pointer, which is why it is passed through guarded.
    task->resume(DispatchQueue::main(), guarded(this, finish));
    return RequestHandle(task);
}

bool RZUberManager::uberAppInstalled()
{
    return UIApplication::shared().canOpenURL(QUrl::fromEncoded(applicationAddress));
}

void RZUberManager::launchUberAppWithParameters(const RideParameters &parameters)
{
    UIApplication::shared().openURL(QUrl::fromEncoded(applicationAddress + encodedQuery(parameters)));
    trackCustomGoal(1, uberRideExperiment);
}

void RZUberManager::openUberInBrowser()
{
    // Goal 2 marks the way through the browser, as opposed to goal 1 for the application.
    trackCustomGoal(2, uberRideExperiment);
    UIApplication::shared().openURL(
        serviceURL("sign-up", {{"languagecode", ResvanaI18N::currentLanguageCode().code()}}));
}

void RZUberManager::handOff(const RideParameters &parameters)
{
    if (uberAppInstalled())
        launchUberAppWithParameters(parameters);
    else
        openUberInBrowser();
}

void RZUberManager::setService(const QUrl &address)
{
    rideService() = address;
}
