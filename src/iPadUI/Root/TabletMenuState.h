#pragma once

#include "Platform/Foundation/Object.h"

// Posted when a screen with menu buttons opens.
inline const QString TabletMenuButtonsShownNotification = QStringLiteral("TabletMenuButtonsShownNotification");

// The numbers on the tablet's menu buttons. Each feature keeps its own up to date. All properties are observable.
class TabletMenuState : public Object
{
public:
    static TabletMenuState &shared();

    int notViewedResvanas() const { return notViewedResvanas_; }
    void setNotViewedResvanas(int count) { change("notViewedResvanas", notViewedResvanas_, count); }
    int unviewedNotifications() const { return unviewedNotifications_; }
    void setUnviewedNotifications(int count) { change("unviewedNotifications", unviewedNotifications_, count); }
    int unreadThreads() const { return unreadThreads_; }
    void setUnreadThreads(int count) { change("unreadThreads", unreadThreads_, count); }
    bool isMessagingEnabled() const { return messagingEnabled_; }
    void setMessagingEnabled(bool enabled) { change("messagingEnabled", messagingEnabled_, enabled); }

    const Fields &fields() const override;

private:
    int notViewedResvanas_ = 0;
    int unviewedNotifications_ = 0;
    int unreadThreads_ = 0;
    bool messagingEnabled_ = false;
};
