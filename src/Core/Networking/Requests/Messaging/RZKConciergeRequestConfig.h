#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Sends a message to a property, and more, depending on the action.
class RZKConciergeRequestConfig : public RZKRequestConfig2
{
public:
    RZKConciergeRequestConfig();
    QString receiver() const override { return "mobile.concierge"; }
    const Fields &fields() const override;

    QString action;
    quint64 badgeCount = unset;
    quint8 isOffline = unset;
    QStringList messageIds;
    quint8 p2g = unset;
    QString sendMsgContent;
    quint64 sendMsgHresId = unset; // the reservation number
    quint64 sinceTimestamp = unset;
    QStringList threadIds;
    QString uuid;
};
