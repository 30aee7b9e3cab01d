#include "Core/Networking/LocationCalls/LocationPhotos.h"

#include "Core/DataModel/Responses/Destinations/RZJSONGetPhotos.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetPhotosRequestConfig.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

RequestHandle requestURLImage(const UfiWithType &place, std::function<void(const QStringList &)> completion)
{
    const QJsonArray places{QJsonObject{{"id", place.ufi}, {"type", place.typeString()}}};
    const RZKGetPhotosRequestConfig request(QJsonDocument(places).toJson(QJsonDocument::Compact));
    return backend().sendRequestForArray<RZJSONGetPhotos>(
        request, DispatchQueue::main(),
        [completion = std::move(completion)](const RZJSONList<RZJSONGetPhotos> &responses, const Error &) {
            completion(responses.empty() ? QStringList() : responses.front()->images);
        });
}
