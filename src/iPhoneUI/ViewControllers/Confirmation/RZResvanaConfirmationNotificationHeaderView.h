#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

// Announces that the reservation has changed. The server can replace its layout.
class RZResvanaConfirmationNotificationHeaderView : public SSVContainerView
{
public:
    RZResvanaConfirmationNotificationHeaderView();

    void setNotification(const QString &title, const QString &subtitle);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};
