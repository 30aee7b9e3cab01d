#pragma once

#include "Core/Notifications/Center/NotificationActionRouter.h"

// Opens the screen that a notification names, above whatever is shown. Main thread only.
class NotificationHandler : public NotificationActionRouter
{
public:
    void handleNotification(const NotificationRecord &notification) override;
};
