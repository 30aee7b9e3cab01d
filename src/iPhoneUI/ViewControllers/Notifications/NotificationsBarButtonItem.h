#pragma once

#include "Platform/Foundation/Subscription.h"
#include "UI/DesignSystem/Badges/RZBadgeBarButtonItem.h"

class UIViewController;

// Opens the notification centre above the screen in whose bar it is. The badge counts the notifications that the user
// hasn't seen.
class NotificationsBarButtonItem : public RZBadgeBarButtonItem
{
public:
    explicit NotificationsBarButtonItem(UIViewController &screen);

private:
    Subscription countObserver_;
};
