/*
 * Dates a new message now and gives it the guest request type, not the plain one.
 */
#include "Core/Messaging/Entities/P2GLocalMessage.h"

#include "Platform/Foundation/Calendar.h"

P2GLocalMessage::P2GLocalMessage(const QString &text)
{
    timestamp = Calendar::now();
    this->text = text;
    type = GuestRequestMessageType;
    senderType = GuestSenderType;
}
