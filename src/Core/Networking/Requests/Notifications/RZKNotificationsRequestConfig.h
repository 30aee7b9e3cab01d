#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Lists or marks the user's notifications, or reads or changes which ones the user receives.
class RZKNotificationsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.notifications"; }
    const Fields &fields() const override;

    quint8 allNotification = unset;
    quint8 badgeCount = unset;
    QStringList markNotificationsAsClicked;
    QStringList markNotificationsAsViewed;
    QStringList deleteNotifications;
    quint8 notificationsSettings = unset;
    QStringList setNotificationsSettings;
    QStringList hresFreeCancellationOptin;
    QVariantList addNotifications;
};
