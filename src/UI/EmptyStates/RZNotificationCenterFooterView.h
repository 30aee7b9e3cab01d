#pragma once

#include "Platform/Controls/UIButton.h"

// Opens the notification settings, below a list of notifications.
class RZNotificationCenterFooterView : public UIButton
{
public:
    static constexpr double height = 44;

    explicit RZNotificationCenterFooterView(std::function<void()> tapHandler);
};
