#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QVariant>

#include <functional>

// The reminder before the end of a reservation's free cancellation.
enum class RZNotificationSettingStatus {
    Unknown,     // not requested yet, or the server doesn't know the reservation
    Unavailable, // not offered for the reservation, or the request failed
    Updating,    // a change is being sent
    Off,
    On,
};

// Reads and changes the notifications of one reservation. Main thread only.
class RZNotificationSettingsManager : public Object
{
public:
    using Completion = std::function<void(RZNotificationSettingStatus, const Error &)>;

    explicit RZNotificationSettingsManager(QString resvanaNumber) : resvanaNumber_(std::move(resvanaNumber)) {}

    void requestStatusOfFreeCancellationOptIn(const Completion &completion);
    // Completes with what the server has after the change. The change is sent even if this object is destroyed.
    void setStatusOfFreeCancellationOptIn(bool isOn, const Completion &completion);

    static RZNotificationSettingStatus parseFreeCancellationOptInSettingStatus(const QVariant &response,
                                                                               const QString &resvanaNumber);

private:
    const QString resvanaNumber_;
    RequestHandle request_;
};
