/*
 * Turns coordinates or an address into placemarks by asking a web service. Both requests build
 * their own query and hand it to send, which adds the language, resolves the method name against
 * the shared service URL and starts the task. Each object in the JSON array of the reply becomes
 * one placemark, and the outcome is reduced to placemarks, a network error or an error for no
 * result.
 */
#include "Platform/Positioning/CLGeocoder.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Positioning/CLError.h"
#include "Platform/URLLoading/URLSession.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QUrlQuery>

// Returns a reference so that setService can assign to the shared value, which has no lock.
static QUrl &geocoderService()
{
    return singleton([] { return QUrl(); });
}

static CLPlacemark placemarkFrom(const QJsonObject &response)
{
    CLPlacemark placemark;
    // Each entry pairs a JSON key with the placemark member it fills. A missing key gives an empty
    // text, and a missing coordinate gives 0.
    for (const auto &[key, text] : placemarkTexts)
        placemark.*text = response[QLatin1String(key)].toString();
    placemark.ISOcountryCode = response["ISOcountryCode"].toString();
    placemark.location = {response["latitude"].toDouble(), response["longitude"].toDouble()};
    return placemark;
}

static RequestHandle send(const QString &method, QUrlQuery arguments, const QString &language, DispatchQueue queue,
                          CLGeocoder::Completion completion)
{
    arguments.addQueryItem("languagecode", language);
    // Resolving replaces whatever follows the last slash of the base path: "geocode" against /v1/
    // gives /v1/geocode, but against /v1 it gives /geocode.
    QUrl url = geocoderService().resolved(QUrl(method));
    url.setQuery(arguments);
    const auto task = URLSession(URLSessionConfiguration::ephemeral()).dataTask({.url = url});
    task->resume(std::move(queue), [completion = std::move(completion)](const URLSessionTask::Outcome &outcome) {
        // A body that cannot be parsed gives a null document with an empty array, so the loop may
        // run before success is checked.
        const QJsonDocument response = QJsonDocument::fromJson(outcome.body);
        std::vector<CLPlacemark> placemarks;
        for (const auto &each : response.array())
            placemarks.push_back(placemarkFrom(each.toObject()));
        // The array test separates an empty answer from an unusable one: [] means no result, while
        // {} is reported as a network error.
        const bool succeeded = !outcome.error && outcome.response.status == 200 && response.isArray();
        if (!succeeded)
            completion({}, Error(kCLErrorDomain, kCLErrorNetwork));
        else if (placemarks.empty())
            completion({}, Error(kCLErrorDomain, kCLErrorGeocodeFoundNoResult));
        else
            completion(placemarks, {});
    });
    return RequestHandle(task);
}

RequestHandle CLGeocoder::reverseGeocodeLocation(const CLLocationCoordinate2D &location, const QString &language,
                                                 DispatchQueue queue, Completion completion)
{
    // Fixed notation keeps small values free of exponents, and six decimals are about 0.1 metres
    // of latitude.
    const QUrlQuery arguments{{"latitude", QString::number(location.latitude, 'f', 6)},
                              {"longitude", QString::number(location.longitude, 'f', 6)}};
    return send("reverseGeocode", arguments, language, std::move(queue), std::move(completion));
}

RequestHandle CLGeocoder::geocodeAddressString(const QString &address, const QString &language, DispatchQueue queue,
                                               Completion completion)
{
    // Encoded beforehand so that characters with a meaning in a query stay part of the address: "A
    // & B" becomes A%20%26%20B.
    const QUrlQuery arguments{{"address", QString::fromLatin1(QUrl::toPercentEncoding(address))}};
    return send("geocode", arguments, language, std::move(queue), std::move(completion));
}

void CLGeocoder::setService(const QUrl &address)
{
    geocoderService() = address;
}
