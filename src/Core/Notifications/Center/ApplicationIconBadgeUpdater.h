#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscriptions.h"

// Shows on the application's icon how many message threads and notifications are unread. Main thread only.
class ApplicationIconBadgeUpdater : public Object
{
public:
    static ApplicationIconBadgeUpdater &sharedUpdater();

    void start();

private:
    void handleNotificationCenterExperimentEnabledChanged();

    Subscription experimentEnabledChangedObserver_;
    Subscriptions countObservers_; // only while there is a notification centre
};
