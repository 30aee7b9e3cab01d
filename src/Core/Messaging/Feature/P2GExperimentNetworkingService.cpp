/*
 * Sends the feature status request, either to read the user's status or to change it. Both go
 * through one helper that turns a refusal in the response into an error, so callers need to test
 * only the error.
 */
#include "Core/Messaging/Feature/P2GExperimentNetworkingService.h"

#include "Core/Messaging/Service/P2GRequisition.h"
#include "Core/Networking/Requests/Messaging/RZKGetP2GFeatureStatusRequestConfig.h"
#include "Core/Support/TypedValues.h"

static RequestHandle sendStatusRequest(const RZKGetP2GFeatureStatusRequestConfig &request, const QVariantMap &arguments,
                                       const std::function<void(const QVariantMap &, const Error &)> &completion)
{
    const QString &domain = P2GExperimentNetworkingService::errorDomain;
    return sendMessagingRequest(request, arguments, domain, [=](const QVariantMap &response, const Error &error) {
        // An existing error is passed on unchanged. Otherwise any status but "success" counts as
        // refused, including a missing one.
        const bool isRefused = !error && stringForKey(response, "status") != "success";
        completion(response, isRefused ? Error(domain, MessagingRequestRefused) : error);
    });
}

RequestHandle
P2GExperimentNetworkingService::getP2GFeatureStatus(std::function<void(const Status &, const Error &)> completion)
{
    return sendStatusRequest({}, {}, [=](const QVariantMap &response, const Error &error) {
        const QVariantMap data = dictionaryForKey(response, "data");
        // The flags are passed even with an error, so the receiver must test the error before
        // using them.
        completion({boolForKey(data, "is_enabled"), boolForKey(data, "was_enabled")}, error);
    });
}

RequestHandle P2GExperimentNetworkingService::overrideP2GFeatureStatus(bool enabled, const QDateTime &disabledDate,
                                                                       std::function<void(const Error &)> completion)
{
    RZKGetP2GFeatureStatusRequestConfig request;
    request.action = enabled ? "UPDATE" : "DELETE";
    QVariantMap arguments{{"action", request.action}};
    // The date is dropped for a "DELETE", and an invalid date means that none is sent.
    if (enabled && disabledDate.isValid()) {
        // The time goes into both the request and the arguments, but only the arguments keep
        // fractions: 1500 ms becomes 1 here and 1.5 there.
        request.disabledTimestamp = quint64(disabledDate.toSecsSinceEpoch());
        arguments["disabled_timestamp"] = double(disabledDate.toMSecsSinceEpoch()) / 1000;
    }
    return sendStatusRequest(request, arguments, [=](const QVariantMap &, const Error &error) { completion(error); });
}
