#pragma once

#include "Core/Notifications/Center/NotificationRecord.h"
#include "Platform/Foundation/DispatchQueue.h"

// The notifications as last seen on this device. They are encrypted, because some name a reservation's PIN. Calls take
// effect in order, on a background queue; completions run on the main thread.
class NotificationsPersistence
{
public:
    struct Contents
    {
        NotificationRecords notifications;
        NotificationRecords deleted; // the server hasn't confirmed their deletion yet
    };

    // Empty if nothing is stored for the signed-in account, or if it can't be read.
    void load(std::function<void(const Contents &)> completion) const;
    // Replaces what is stored.
    void save(const Contents &contents) const;
    void removeAll() const;
    // Completes when all earlier calls have taken effect.
    void afterSaving(std::function<void()> completion) const;

private:
    const DispatchQueue queue_{"NotificationsPersistence"};
};
