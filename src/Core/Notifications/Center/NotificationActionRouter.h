/*
 * Lets callers open notifications through shared() without knowing the router that was handed to
 * plugIn().
 */
#pragma once

#include "Core/Notifications/Center/NotificationRecord.h"
#include "Platform/Foundation/PluggedIn.h"

// Opens what a notification's action names.
class NotificationActionRouter
{
public:
    virtual ~NotificationActionRouter() = default;

    // Does nothing unless overridden, so an instance of this base class ignores notifications.
    virtual void handleNotification(const NotificationRecord &) {}

    static void plugIn(std::shared_ptr<NotificationActionRouter> router)
    {
        PluggedIn<NotificationActionRouter>::set(std::move(router));
    }
    static NotificationActionRouter &shared() { return PluggedIn<NotificationActionRouter>::get(); }
};
