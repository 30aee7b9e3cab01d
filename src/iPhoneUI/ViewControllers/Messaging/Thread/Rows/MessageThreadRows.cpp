/*
 * Works out what the table draws for an index of the thread. An index is first sorted into a kind,
 * and the details of a row are gathered only for one that holds a message. Hidden entities keep
 * their index, so dates and runs of bubbles are worked out against the nearest visible neighbour.
 * A message that a later one supersedes can borrow the later status, and its footer and its
 * decision both go through that same lookup. Apart from the two experiment variants, results are
 * computed from the thread on every call, so they follow its current content.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/MessageThreadRows.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"

using enum SubmittedRequestStatus;

// After this time, in seconds, a message shows its date again.
static constexpr int longestPauseWithoutDate = 1800;

// requests_ is built from thread_ because the parameter has been moved from by then, so thread_
// must stay declared before it. The variants are read once, which keeps the rules the same for the
// life of this object.
MessageThreadRows::MessageThreadRows(std::shared_ptr<P2GMessageThreadViewModel> thread)
    : thread_(std::move(thread)), requests_(thread_->requestsViewModel()),
      showsStatusOnlyOnAction_(trackVariant("ios_p2g_show_status_only_on_action") > 0),
      showsTemplatedMessageCaption_(trackVariant("msg_fe_show_templated_message_caption") > 0)
{
}

// Kinds

static QString senderType(const P2GEntity &entity)
{
    // An entity that isn't a message is a request on its way to the property, so it counts as the
    // guest's.
    const auto *message = dynamic_cast<const P2GMessage *>(&entity);
    return message ? message->senderType : GuestSenderType;
}

MessageThreadRowKind MessageThreadRows::kindOfRow(int index) const
{
    using enum MessageThreadRowKind;
    const auto entity = (*thread_)[index];
    // The cast also fails for a null entity, which is hidden rather than shown as a request.
    if (!dynamic_cast<const P2GMessage *>(entity.get()))
        return entity ? SendingRequest : Hidden;
    const auto *message = dynamic_cast<const P2GRemoteMessage *>(entity.get());
    if (!message)
        return Message;
    const auto status = message->submittedRequestStatus;
    // The status is optional. A message without one equals none of these values and stays visible.
    if (status == StoppedByGuest || status == DeclinedByGuest || status == ApprovedCharge)
        return Hidden;
    // With the variant, only a question still waiting for the guest gets a request row. Without
    // it, belonging to a request is enough.
    const bool isAboutRequest =
        showsStatusOnlyOnAction_ ? status == WaitingForGuestResponse : message->submittedRequestIdentifier.has_value();
    return isAboutRequest && message->senderType != GuestSenderType ? RequestMessage : Message;
}

int MessageThreadRows::previousVisibleRow(int index) const
{
    // The bound is tested before the kind, so kindOfRow is never asked about -1. If row 0 is
    // hidden, the search from row 1 ends at -1.
    do {
        --index;
    } while (index >= 0 && kindOfRow(index) == MessageThreadRowKind::Hidden);
    return index;
}

int MessageThreadRows::nextVisibleRow(int index) const
{
    do {
        ++index;
    } while (index < thread_->count() && kindOfRow(index) == MessageThreadRowKind::Hidden);
    return index < thread_->count() ? index : -1;
}

// Dates and runs

bool MessageThreadRows::displaysTimestampHeader(int index) const
{
    const int previous = previousVisibleRow(index);
    // The first visible row has no predecessor to compare with, so it always gets a date. A pause
    // of exactly 1800 seconds shows none, while 1801 seconds does.
    return previous < 0 || thread_->isFirstOfItsDay(index)
        || (*thread_)[previous]->timestamp.secsTo((*thread_)[index]->timestamp) > longestPauseWithoutDate;
}

P2GMessageRowPosition MessageThreadRows::positionOfRow(int index) const
{
    using enum P2GMessageRowPosition;
    // Two rows join only if nothing is drawn between their bubbles, neither a date above the lower
    // one nor a footer below the upper one. Three guest messages a minute apart on one day,
    // without footers, become Top, Middle and Bottom. A footer under the first makes them Single,
    // Top and Bottom.
    const auto belongTogether = [this](int upper, int lower) {
        return upper >= 0 && lower >= 0 && senderType(*(*thread_)[upper]) == senderType(*(*thread_)[lower])
            && !displaysTimestampHeader(lower) && footerOfRow(upper).isEmpty();
    };
    const bool joinsPrevious = belongTogether(previousVisibleRow(index), index);
    const bool joinsNext = belongTogether(index, nextVisibleRow(index));
    if (joinsPrevious)
        return joinsNext ? Middle : Bottom;
    return joinsNext ? Top : Single;
}

// Requests

bool MessageThreadRows::isStoppedByGuest(const P2GRemoteMessage &message) const
{
    const auto last = thread_->finalMessageSuperseding(message);
    return last && last->submittedRequestStatus == StoppedByGuest;
}

// The later message whose status a row shows in place of its own, or null.
std::shared_ptr<P2GRemoteMessage> MessageThreadRows::answerShownBy(const P2GRemoteMessage &message) const
{
    // Without the variant, the final message answers for the guest's messages and for questions to
    // the guest. With it, a stopped request shows its end on the property's messages, and on a
    // guest's message only if the stop follows it directly. If a guest's message is superseded by
    // a reply and then by a stop, the reply shows the stop and the guest's message shows nothing.
    const auto last = thread_->finalMessageSuperseding(message);
    const bool isGuests = message.senderType == GuestSenderType;
    const bool asksGuest = message.submittedRequestStatus == WaitingForGuestResponse;
    if (!last || !showsStatusOnlyOnAction_)
        return isGuests || asksGuest ? last : nullptr;
    const auto next = thread_->nextMessageSuperseding(message);
    if (isStoppedByGuest(message))
        return !isGuests || next == last ? last : nullptr;
    return !isGuests && asksGuest ? next : nullptr;
}

P2GMessageDecision MessageThreadRows::decisionAbout(const P2GRemoteMessage &message) const
{
    // The status comes from the answer if there is one, so a question that has been answered no
    // longer offers a decision. The identifier still comes from the message itself, and it must
    // exist before it is dereferenced below.
    const auto answer = answerShownBy(message);
    const P2GRemoteMessage &latest = answer ? *answer : message;
    if (latest.submittedRequestStatus != WaitingForGuestResponse || !message.submittedRequestIdentifier)
        return P2GMessageDecision::None;
    // A reply counts as sent before the thread has a newer message, so the row changes from Open
    // to Sending in the meantime.
    const bool isAnswered = latest.awaitingSupersedesUpdate
        || requests_->isReplySentToRequestWithIdentifier(*message.submittedRequestIdentifier);
    return isAnswered ? P2GMessageDecision::Sending : P2GMessageDecision::Open;
}

// Footers

AttributedString MessageThreadRows::requestFooter(const P2GRemoteMessage &message) const
{
    // A waiting question takes the status of the message that directly follows it. Other messages
    // use their own.
    const auto next =
        message.submittedRequestStatus == WaitingForGuestResponse ? thread_->nextMessageSuperseding(message) : nullptr;
    const P2GRemoteMessage &latest = next ? *next : message;
    const AttributedString status = latest.submittedRequestStatus
        ? requestStatusString(*latest.submittedRequestStatus, latest.submittedRequestStatusDescription)
        : AttributedString();
    // An empty status returns early, so the line about translation never stands alone.
    if (status.isEmpty() || trackVariant("ios_p2g_show_translated_on_special_request_msg") != 1)
        return status;
    AttributedString text(translatedStringForTag("ios_p2g_ui_translated_by_resvana") + '\n',
                          {.font = resvanaBodySmall(), .color = resvanaGrayColor()});
    text.append(status);
    return text;
}

bool MessageThreadRows::displaysAverageResponseTime(const P2GMessage &message) const
{
    // While earlier pages are missing, the first loaded message may not be the guest's first. The
    // comparison is by address, so the argument must be the object that the thread holds.
    return message.senderType == GuestSenderType && !thread_->hasPreviousPage()
        && thread_->firstMessageWithSenderType(GuestSenderType).get() == &message;
}

AttributedString MessageThreadRows::footerForMessage(const P2GMessage &message, int index) const
{
    const P2GMessageSendingStatus status = thread_->sendingStatusForEntity(message);
    // The message can be an answer borrowed from a later row, while the index is still that of the
    // row that shows it. The guest's message in the last row shows its sending status even when it
    // is Sent, ahead of any request footer.
    const bool isLast = index == thread_->count() - 1 && message.senderType == GuestSenderType;
    if (isLast || status != P2GMessageSendingStatus::Sent)
        return statusStringForMessage(message, status);
    if (const auto *remote = dynamic_cast<const P2GRemoteMessage *>(&message);
        remote && remote->submittedRequestIdentifier)
        return requestFooter(*remote);
    return displaysAverageResponseTime(message) ? averageResponseTimeString_ : QString();
}

AttributedString MessageThreadRows::footerOfRow(int index) const
{
    const auto entity = (*thread_)[index];
    const auto *message = dynamic_cast<const P2GMessage *>(entity.get());
    // This text is never meant to be empty, so the next row doesn't join the bubble of a request
    // being sent.
    if (!message) // a request that is being sent
        return translatedStringForTag("p2g_ios_direct_msg_status_sending");
    if (const auto *remote = dynamic_cast<const P2GRemoteMessage *>(message)) {
        if (const auto answer = answerShownBy(*remote))
            return footerForMessage(*answer, index);
        // With the variant, a property's message has a footer only through an answer.
        if (showsStatusOnlyOnAction_ && remote->senderType != GuestSenderType)
            return {};
    }
    return footerForMessage(*message, index);
}

// Rows

P2GMessageRow MessageThreadRows::rowAtIndex(int index) const
{
    // The message is dereferenced below, so the index must not belong to a request being sent or
    // to a null entity.
    const auto message = std::dynamic_pointer_cast<P2GMessage>((*thread_)[index]);
    P2GMessageRow row{.message = message,
                      .rowPosition = positionOfRow(index),
                      .sendingStatus = thread_->sendingStatusForEntity(*message),
                      .displaysTimestampHeader = displaysTimestampHeader(index),
                      .footer = footerOfRow(index)};
    const auto *remote = dynamic_cast<const P2GRemoteMessage *>(message.get());
    if (!remote)
        return row;
    row.disabled = isStoppedByGuest(*remote);
    if (kindOfRow(index) == MessageThreadRowKind::RequestMessage)
        row.decision = decisionAbout(*remote);
    // An open answer from the property is exempt from the caption, though it belongs to a request.
    const bool isOpenAnswer = !row.isViewersMessage() && remote->submittedRequestStatus == OpenAnswer;
    if (showsTemplatedMessageCaption_ && remote->submittedRequestIdentifier && !isOpenAnswer)
        row.caption = translatedStringForTag("ios_p2g_templated_message_caption");
    return row;
}
