/*
 * Reads one reservation's opt-in from the server, and changes it by sending the new value and then
 * reading it back. Both paths end in requestStatusOfFreeCancellationOptIn(), whose completion gets
 * the parsed status, or Unavailable together with the error.
 */
#include "Core/Notifications/Settings/RZNotificationSettingsManager.h"

#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Notifications/RZKNotificationsRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Weak.h"

using enum RZNotificationSettingStatus;

RZNotificationSettingStatus
RZNotificationSettingsManager::parseFreeCancellationOptInSettingStatus(const QVariant &response,
                                                                       const QString &resvanaNumber)
{
    const QVariantMap statuses = dictionaryForKey(response.toMap(), "hres_free_cancellation_optin");
    if (statuses.isEmpty())
        return Unavailable;
    // For reservation 123, {"123": "1"} gives On and {"123": "0"} gives Off. A map without 123
    // gives Unknown, and another value, such as "2", gives Unavailable.
    const QString status = stringRepresentationForKey(statuses, resvanaNumber);
    if (status.isEmpty())
        return Unknown;
    return status == "0" ? Off : status == "1" ? On : Unavailable;
}

void RZNotificationSettingsManager::requestStatusOfFreeCancellationOptIn(const Completion &completion)
{
    RZKNotificationsRequestConfig request;
    request.hresFreeCancellationOptin = {resvanaNumber_};
    request_ = backend().send(request, [=, this](const QVariant &response, const Error &error) {
        completion(error ? Unavailable : parseFreeCancellationOptInSettingStatus(response, resvanaNumber_), error);
    });
}

void RZNotificationSettingsManager::setStatusOfFreeCancellationOptIn(bool isOn, const Completion &completion)
{
    RZKNotificationsRequestConfig request;
    request.setNotificationsSettings = {QStringLiteral("free_cancellation::%1::%2").arg(resvanaNumber_).arg(int(isOn))};
    // The outcome of the change is ignored, because the read that follows shows what the server
    // holds either way. Once this object is gone, that read is skipped.
    const auto readBack = guarded(this, [=, this] { requestStatusOfFreeCancellationOptIn(completion); });
    sendChange<RZJSONWrapper>(request, [readBack](const auto &, const Error &) { readBack(); }).detach();
}
