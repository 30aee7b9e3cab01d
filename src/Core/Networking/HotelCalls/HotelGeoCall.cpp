#include "Core/Networking/HotelCalls/HotelGeoCall.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Networking/RPCRequisition.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/DynamicValue.h"

namespace {

// The legacy request has no token and no language.
RPCRequisition legacyGeoRequest(const RZKCommonRequestConfig &request)
{
    QVariantMap arguments = request.requisites();
    for (const Field &common : request.RZKCommonRequestConfig::fields().all())
        arguments.remove(common.key);
    arguments.insert(baseRequestParameters());
    return {request.receiver(), arguments, {}};
}

// The entries come under "result" or at the top level, and a single one may lack its list.
std::optional<QVariantList> geoEntriesIn(const QVariant &response)
{
    if (response.typeId() == QMetaType::QVariantList)
        return response.toList();
    const QVariantMap dictionary = response.toMap();
    if (!dictionary.contains("result"))
        return std::nullopt;
    const QVariant result = dictionary["result"];
    return result.typeId() == QMetaType::QVariantMap ? QVariantList{result}
        : isText(result)                             ? QVariantList()
                                                     : result.toList();
}

} // namespace

void HotelGeoCall::xmlCallWithRegion(const MKCoordinateRegion &region, QDate startDate, QDate endDate,
                                     const RZGuestInfo &guests, int limit, Completion completion)
{
    const auto finish = [completion = std::move(completion)](const QVariant &response, const Error &error) {
        if (error)
            completion({}, error);
        else if (const auto entries = geoEntriesIn(response))
            completion(*entries, {});
        else
            completion({}, {errorDomain, -1, {{"message", translatedStringForTag("generic_error_message")}}});
    };

    const auto request = requestForRegion(region, startDate, endDate, guests, limit, travelPurpose);
    if (trackVariant("use_mobile_backend_for_hotelgeocall") != 0) {
        request_ = backend().send(request, finish);
        return;
    }
    request_ = backend().sharedOffice().sendOrder(
        legacyGeoRequest(request), DispatchQueue::main(),
        [finish](const RZKParcel &parcel, const Error &error) { finish(parcel.content, error); });
}
