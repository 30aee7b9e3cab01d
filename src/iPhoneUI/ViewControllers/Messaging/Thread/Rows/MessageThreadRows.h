#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageRow.h"

class P2GMessageThreadRequestsViewModel;

enum class MessageThreadRowKind {
    Message,
    RequestMessage, // of the property, about a request of the guest
    SendingRequest, // being sent to the property
    Hidden,         // its status is shown in the row of the message that it supersedes
};

// Decides what the rows of a thread show: dates, runs of bubbles, and how far a message or a request has got.
class MessageThreadRows
{
public:
    explicit MessageThreadRows(std::shared_ptr<P2GMessageThreadViewModel> thread);

    // Shown below the guest's first message. May be empty.
    void setAverageResponseTimeString(const QString &text) { averageResponseTimeString_ = text; }

    MessageThreadRowKind kindOfRow(int index) const;
    // Only for messages that aren't hidden.
    P2GMessageRow rowAtIndex(int index) const;

private:
    // -1 if there is none.
    int previousVisibleRow(int index) const;
    int nextVisibleRow(int index) const;
    bool displaysTimestampHeader(int index) const;
    P2GMessageRowPosition positionOfRow(int index) const;

    AttributedString footerOfRow(int index) const;
    AttributedString footerForMessage(const P2GMessage &message, int index) const;
    AttributedString requestFooter(const P2GRemoteMessage &message) const;
    bool displaysAverageResponseTime(const P2GMessage &message) const;
    std::shared_ptr<P2GRemoteMessage> answerShownBy(const P2GRemoteMessage &message) const;
    bool isStoppedByGuest(const P2GRemoteMessage &message) const;
    P2GMessageDecision decisionAbout(const P2GRemoteMessage &message) const;

    const std::shared_ptr<P2GMessageThreadViewModel> thread_;
    const std::shared_ptr<P2GMessageThreadRequestsViewModel> requests_;
    const bool showsStatusOnlyOnAction_, showsTemplatedMessageCaption_;
    QString averageResponseTimeString_;
};
