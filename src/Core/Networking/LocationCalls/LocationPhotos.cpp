/*
 * Requests the photos of a single place and reduces the response to a list of addresses.
 */
#include "Core/Networking/LocationCalls/LocationPhotos.h"

#include "Core/DataModel/Responses/Destinations/RZJSONGetPhotos.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetPhotosRequestConfig.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

QString photosPayload(const UfiWithType &place)
{
    // The argument is an array even for one place: ID 5 of type "city" gives
    // [{"id":5,"type":"city"}].
    const QJsonArray places{QJsonObject{{"id", place.ufi}, {"type", place.typeString()}}};
    return QJsonDocument(places).toJson(QJsonDocument::Compact);
}

RequestHandle requestURLImage(const UfiWithType &place, std::function<void(const QStringList &)> completion)
{
    const RZKGetPhotosRequestConfig request(photosPayload(place));
    return backend().sendRequestForArray<RZJSONGetPhotos>(
        request, DispatchQueue::main(),
        [completion = std::move(completion)](const RZJSONList<RZJSONGetPhotos> &responses, const Error &) {
            // Only one place was sent, so only the first response is read.
            completion(responses.empty() ? QStringList() : responses.front()->images);
        });
}
