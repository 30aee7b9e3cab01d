#pragma once

#include "Core/Messaging/Entities/P2GEntity.h"
#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"
#include "Platform/Text/AttributedString.h"

// Whether the application can show the text of a message of this type.
bool isPlainOrGuestRequestMessageType(const QString &type);

// The page that shows a message of an unknown type. Null unless it is a web address.
QUrl webPageOfMessage(const P2GMessage &message);

// The text of a bubble: the message, with its translation below, or a notice and a link for a message of an unknown
// type.
AttributedString messageStringForMessage(const P2GMessage &message);
// The blank line between the text and its translation; -1 without a translation.
qsizetype dividerPositionInMessage(const P2GMessage &message);

// "Today 14:05"
QString timestampStringForMessage(const P2GMessage &message);
// "Sent at 14:05", "Sending…", "Not sent"
QString statusStringForMessage(const P2GEntity &message, P2GMessageSendingStatus status);
// The stage of a request, with its symbol and colour. Empty for a stage that needs no mention.
AttributedString requestStatusString(SubmittedRequestStatus status, const QString &description);
