#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscription.h"

// Posted for the manager.
inline const QString NotificationCenterExperimentManagerExperimentEnabledChangedNotification =
    QStringLiteral("NotificationCenterExperimentManagerExperimentEnabledChangedNotification");

// Whether the application offers the notification centre. The server decides it; the last decision is kept, so that the
// next launch shows the right buttons at once. Main thread only.
class NotificationCenterExperimentManager : public Object
{
public:
    static NotificationCenterExperimentManager &sharedManager();
    NotificationCenterExperimentManager();

    // Also starts the notifications model.
    void start();

    bool isExperimentEnabled() const { return experimentEnabled_; }
    void setExperimentEnabled(bool isEnabled);

private:
    void handleNotificationsModelStatus();

    bool experimentEnabled_;
    Subscription notificationsModelStatusChangedObserver_;
};
