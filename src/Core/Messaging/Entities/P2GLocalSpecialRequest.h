#pragma once

#include "Core/Messaging/Entities/GuestRequestType.h"
#include "Core/Messaging/Entities/P2GEntity.h"

#include <QVariantMap>

// A request to the property that the guest made on this device and that hasn't been sent yet.
struct P2GLocalSpecialRequest : P2GLocalEntity
{
    P2GLocalSpecialRequest(const QString &type, const QVariantMap &arguments);

    const QString type;
    const QVariantMap arguments;
};
