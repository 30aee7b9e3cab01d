#pragma once

#include "Platform/Foundation/Subscription.h"
#include "UI/DesignSystem/Badges/MessagesBarButtonItem.h"

class UIViewController;

// Opens the inbox above the screen in whose bar it is.
class InboxBarButtonItem : public MessagesBarButtonItem
{
public:
    explicit InboxBarButtonItem(UIViewController &screen);

private:
    Subscription countObserver_;
};
