/*
 * Creates a request dated now. Its type must be a known one, which is checked only in builds with
 * assertions.
 */
#include "Core/Messaging/Entities/P2GLocalSpecialRequest.h"

#include "Core/Messaging/Entities/GuestRequestType.h"
#include "Platform/Foundation/Calendar.h"

P2GLocalSpecialRequest::P2GLocalSpecialRequest(const QString &type, const QVariantMap &arguments)
    : type(type), arguments(arguments)
{
    Q_ASSERT(isKnownGuestRequestType(type));
    timestamp = Calendar::now();
}
