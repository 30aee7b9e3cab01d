#pragma once

#include "UI/DesignSystem/Badges/RZBadgeBarButtonItem.h"

// Opens the messages. The badge counts the threads with unread ones.
class MessagesBarButtonItem : public RZBadgeBarButtonItem
{
public:
    MessagesBarButtonItem();

    void setUnreadThreads(int count);
};
