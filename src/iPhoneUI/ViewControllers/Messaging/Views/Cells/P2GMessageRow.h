#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"
#include "Platform/Text/AttributedString.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GMessageBubble.h"

// Whether the property waits for the guest to accept or decline a charge.
enum class P2GMessageDecision {
    None,
    Open,
    Sending, // the guest has answered; the buttons stay disabled until this fails
};

// Everything that a message's row shows. Its height and its cell both follow from this.
struct P2GMessageRow
{
    std::shared_ptr<P2GMessage> message; // not null
    P2GMessageRowPosition rowPosition = P2GMessageRowPosition::Single;
    P2GMessageSendingStatus sendingStatus = P2GMessageSendingStatus::Sent;
    P2GMessageDecision decision = P2GMessageDecision::None;
    bool displaysTimestampHeader = false;
    bool showName = false;
    bool disabled = false;
    AttributedString footer = {}; // by default grey and in the footnote font
    QString caption = {};

    bool isViewersMessage() const { return message->senderType == GuestSenderType; }
    // Among consecutive messages of one sender.
    bool isFirstOfRun() const
    {
        return rowPosition == P2GMessageRowPosition::Top || rowPosition == P2GMessageRowPosition::Single;
    }
};
