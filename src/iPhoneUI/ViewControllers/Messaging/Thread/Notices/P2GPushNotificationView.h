#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/SlidingNotice.h"

class UILabel;

// Announces a message while the application is on the screen. Show it in a P2GToastWindow.
class P2GPushNotificationView : public SlidingNotice
{
public:
    P2GPushNotificationView();

    void animateInAndOutWithTitle(const QString &title, const QString &subtitle, std::function<void()> completion);

private:
    const std::shared_ptr<UILabel> titleLabel_, subTitleLabel_;
};
