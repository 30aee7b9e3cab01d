/*
 * Requests the description photos of several properties and parses the table on a shared delivery
 * queue, away from the main thread. The object itself holds just the handle of the latest call.
 */
#include "Core/Networking/HotelCalls/GetHotelDescriptionPhotosXMLCall.h"

#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Singletons.h"

const DispatchQueue &GetHotelDescriptionPhotosXMLCall::deliveryQueue()
{
    return singleton([] { return DispatchQueue("HotelXMLCallDeliveryQueue"); });
}

void GetHotelDescriptionPhotosXMLCall::loadHotelDescriptionPhotosForHotelIds(const std::vector<qint64> &hotelIds,
                                                                             DescriptionPhotosCompletion completion)
{
    // Returns before currentCall_ is replaced, so an earlier call goes on.
    if (hotelIds.empty())
        return;
    const auto request = descriptionPhotosRequest(hotelIds);
    // Runs on the delivery queue, so it captures what it needs instead of `this`. The requested
    // fields are kept because the parser needs them along with the columns that the server names.
    const auto parse = [fields = request.requiredFields, completion = std::move(completion)](const QVariant &content,
                                                                                             const Error &error) {
        if (error || content.typeId() != QMetaType::QVariantMap)
            return completion({}, error ? error : badResponseError());
        const QVariantMap table = content.toMap();
        completion(parseDescriptionPhotos(dictionaryForKey(table, "data"), stringForKey(table, "url_prefix"),
                                          table["data_columns"].toStringList(), fields),
                   {});
    };
    currentCall_ = backend().send(request, deliveryQueue(), parse);
}
