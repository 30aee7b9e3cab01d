#include "Core/Networking/LocationCalls/LocationPhotos.h"

#include "Core/DataModel/Answers/Destinations/RZJSONGetPhotos.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetPhotosRequestConfig.h"

#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

std::shared_ptr<Cancellable> requestURLImage(const UfiWithType &place,
                                             std::function<void(const QStringList &)> completion)
{
    const QJsonArray places{QJsonObject{{"id", place.ufi}, {"type", place.typeString()}}};
    const RZKGetPhotosRequestConfig request(QJsonDocument(places).toJson(QJsonDocument::Compact));
    return RZMobileBackendService::instance().sendRequestForArray<RZJSONGetPhotos>(
        request, DispatchQueue::main(),
        [completion = std::move(completion)](const RZJSONList<RZJSONGetPhotos> &answers, const Error &) {
            completion(answers.empty() ? QStringList() : answers.front()->images);
        });
}
