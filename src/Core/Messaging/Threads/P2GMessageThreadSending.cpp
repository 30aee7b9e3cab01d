/*
 * Puts the guest's messages and special requests into the thread's send queue and keeps the shown
 * list and the stored messages in step with it. Both kinds get a sendCallback and enter through
 * appendAndEnqueue; stored messages come back through insertLocalMessages. A message that fails
 * stays in the queue, while a failed request is taken out and looked up on the server before its
 * completion runs. Local entities are listed after the remote messages, so posted indexes are
 * queue positions plus the number of remote messages.
 */
#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"

#include "Core/Messaging/Entities/P2GLocalSpecialRequest.h"
#include "Core/Messaging/Service/P2GRequisition.h"
#include "Core/Networking/Changes/KeptIDs.h"
#include "FoundationExtensions/Sequences.h"

#include <QJsonDocument>

// Requests aren't stored: the guest sees at once whether one was sent.
static P2GLocalMessages messagesAmong(const P2GLocalEntitySendQueue::Entities &entities)
{
    return mapped(entities, [](const auto &entity) { return std::dynamic_pointer_cast<P2GLocalMessage>(entity); });
}

static QString contentOf(const P2GLocalSpecialRequest &request)
{
    // A JSON object in Qt keeps its keys sorted, so equal arguments give equal text in whatever
    // order they were set.
    return request.type + QJsonDocument::fromVariant(request.arguments).toJson(QJsonDocument::Compact);
}

void P2GMessageThreadViewModel::queueMessageForSending(const std::shared_ptr<P2GLocalMessage> &message,
                                                       const P2GLocalEntity::SendCompletion &completion)
{
    prepareForSending(message);
    appendAndEnqueue(message, completion);
}

void P2GMessageThreadViewModel::prepareForSending(const std::shared_ptr<P2GLocalMessage> &message)
{
    // The callback is stored in the message itself, so a shared pointer here would keep the
    // message alive forever.
    message->sendCallback = [this, message = std::weak_ptr(message)](const P2GLocalEntity::SendCompletion &done) {
        if (const auto written = message.lock())
            services_->xmlNetworking.sendMessage(*written, threadIdentifier_, retained(done));
    };
}

void P2GMessageThreadViewModel::queueSpecialRequestForSending(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                                              const QString &roomReservationIdentifier,
                                                              const P2GLocalEntity::SendCompletion &completion)
{
    request->sendCallback = [=, this, made = std::weak_ptr(request)](const P2GLocalEntity::SendCompletion &done) {
        if (const auto locked = made.lock())
            services_->xmlNetworking.sendSpecialRequest(*locked, threadIdentifier_, roomReservationIdentifier,
                                                        retained(done));
    };
    // The uuid must be set before the request is queued, because the queue finds its entities by
    // it. The captured self keeps the thread alive until the ID is there.
    const auto enqueue = [=, this, self = shared_from_this()](const KeptChange &kept, const Error &) {
        request->uuid = QUuid(kept.id);
        // After a success the ID is forgotten, so an equal request made later counts as a new one.
        // After a failure it stays, and the next attempt gets the same uuid.
        const auto finished = [=](const Error &error) {
            if (!error)
                KeptIDs::instance().forget(kept.id);
            if (completion)
                completion(error);
        };
        enqueueRequest(request, finished);
    };
    // When the guest makes the request again after a lost response, the server must recognize it.
    const QStringList name{"request", threadIdentifier_, roomReservationIdentifier, contentOf(*request)};
    KeptIDs::instance().keep({.name = name.join(u' ')}, enqueue);
}

void P2GMessageThreadViewModel::enqueueRequest(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                               const P2GLocalEntity::SendCompletion &completion)
{
    // The completion is called without a check, so it must not be empty.
    // queueSpecialRequestForSending passes its own wrapper for that reason.
    appendAndEnqueue(
        request, [=, this](const Error &error) { error ? requestFailed(request, error, completion) : completion({}); });
}

void P2GMessageThreadViewModel::requestFailed(const std::shared_ptr<P2GLocalSpecialRequest> &request,
                                              const Error &error, const P2GLocalEntity::SendCompletion &completion)
{
    // Otherwise it would be sent with the guest's next message.
    if (const int index = indexOfLocalEntity(*request); index >= 0) {
        sendQueue_->removeEntityForUUID(request->uuid);
        postMessagesChanged({.deletedIndexes = {index}});
    }
    using Info = std::shared_ptr<const P2GReservationRequestsInfo>;
    // The session is copied at the time of the failure, because session_ may have been replaced by
    // the time the response comes.
    const auto received = [=, this, self = shared_from_this(), session = session_](const Info &info, const Error &) {
        if (indexOfLocalEntity(*request) >= 0) // the guest has made it again
            return;
        if (!session.isCurrent()) // it is sent again when the same user returns
            return enqueueRequest(request, completion);
        // The guest may have made it again, and the thread has the server's copy.
        const auto isCopy = [&](const auto &entry) { return QUuid(entry.value->clientUUID) == request->uuid; };
        const auto &listed = orEmpty(info).submittedRequestInfos;
        const bool hasArrived = std::ranges::any_of(remoteMessages_, isCopy)
            || std::ranges::count(listed, request->uuid, &P2GSubmittedRequestInfo::uuid) > 0;
        // This is the error of the sending. One from loading the requests is ignored, and then the
        // remote messages can still show that the request has arrived.
        completion(hasArrived ? Error() : error);
    };
    // A refusal is a definite answer, so there is no need to ask the server whether the request
    // arrived.
    if (error.is(P2GXMLNetworkingService::errorDomain, MessagingRequestRefused))
        received(nullptr, error);
    else
        services_->xmlNetworking.loadReservationRequestsInfoForResvanaWithNumber(threadIdentifier_, received);
}

void P2GMessageThreadViewModel::appendAndEnqueue(const std::shared_ptr<P2GLocalEntity> &entity,
                                                 const P2GLocalEntity::SendCompletion &completion)
{
    // The uuid decides, so making an equal request again while the first is queued adds no second
    // entry.
    if (indexOfLocalEntity(*entity) >= 0)
        return;
    sendQueue_->appendEntity(entity, completion);
    // The new entity is the last of the whole list: with 5 remote messages and 2 local ones
    // including it, the index is 6.
    postMessagesChanged({.insertedIndexes = {count() - 1}});
    // Stored before the sending starts, so that the message isn't lost if the app ends meanwhile.
    services_->persistence.insertOrUpdateLocalMessages(messagesAmong({entity}), threadIdentifier_);
    resendAllUnsentMessages();
}

void P2GMessageThreadViewModel::insertLocalMessages(const P2GLocalMessages &messages)
{
    if (messages.empty())
        return;
    // The screen may have closed before it downloaded the copy of a sent message.
    QSet<QUuid> copied;
    for (const auto &entry : remoteMessages_)
        copied.insert(QUuid(entry.value->clientUUID));
    P2GLocalMessages added, confirmed;
    for (const auto &message : messages) {
        // The server already has this message, so queuing it would send it twice. It is just
        // removed from the store.
        if (copied.contains(message->uuid)) {
            confirmed.push_back(message);
        } else if (sendQueue_->indexOfEntityWithUUID(message->uuid) < 0) {
            // The callback refers to this thread, so a message from the store needs a new one
            // before it can be sent.
            prepareForSending(message);
            sendQueue_->insertEntityMaintainingOrder(message);
            added.push_back(message);
        }
    }
    services_->persistence.deleteLocalMessages(confirmed);
    P2GEntityCollectionDiffResult difference;
    // Indexes are taken after the last insertion, since each one can shift others. With 4 remote
    // messages and an empty queue, B goes to 4, but ends at 5 if A is then put before it.
    for (const auto &message : added)
        difference.insertedIndexes.push_back(indexOfLocalEntity(*message));
    postMessagesChanged(difference);
}

void P2GMessageThreadViewModel::entityStatusesChanged(const P2GLocalEntitySendQueue::Entities &entities)
{
    // A failure must be shown after a restart too.
    if (const P2GLocalMessages messages = messagesAmong(entities); !messages.empty())
        services_->persistence.insertOrUpdateLocalMessages(messages, threadIdentifier_);
    P2GEntityCollectionDiffResult difference;
    for (const auto &entity : entities)
        difference.updatedIndexes.push_back(indexOfLocalEntity(*entity));
    // A change of status moves nothing, so the old and new indexes are the same.
    difference.updatedNewIndexes = difference.updatedIndexes;
    postMessagesChanged(difference);
}

P2GMessageSendingStatus P2GMessageThreadViewModel::sendingStatusForEntity(const P2GEntity &entity) const
{
    using enum P2GMessageSendingStatus;
    const auto *local = dynamic_cast<const P2GLocalEntity *>(&entity);
    // A remote message isn't a P2GLocalEntity and counts as sent. So does a local one that is no
    // longer in the queue.
    switch (local ? sendQueue_->statusForEntity(*local) : P2GLocalEntitySendStatus::Sent) {
    case P2GLocalEntitySendStatus::NotQueued:
    case P2GLocalEntitySendStatus::Sent: return Sent;
    case P2GLocalEntitySendStatus::Sending: return Sending;
    case P2GLocalEntitySendStatus::Failed: return Failed;
    // While nothing is being sent, a queued entity waits for a resend, so it is shown as failed
    // and can be deleted.
    case P2GLocalEntitySendStatus::Queued: return isSendingMessages() ? Sending : Failed;
    }
    Q_UNREACHABLE();
}

bool P2GMessageThreadViewModel::canDeleteMessage(const P2GEntity &entity) const
{
    return sendingStatusForEntity(entity) == P2GMessageSendingStatus::Failed;
}

void P2GMessageThreadViewModel::deleteMessages(const P2GLocalEntitySendQueue::Entities &entities)
{
    const auto deletable = filtered(
        entities, [&](const auto &entity) { return indexOfLocalEntity(*entity) >= 0 && canDeleteMessage(*entity); });
    P2GEntityCollectionDiffResult difference;
    // The indexes must refer to the list before the removals. With 4 remote messages, deleting the
    // first and third local ones gives 4 and 6; taken after the first removal, the second would be
    // 5.
    for (const auto &entity : deletable)
        difference.deletedIndexes.push_back(indexOfLocalEntity(*entity));
    std::ranges::sort(difference.deletedIndexes);
    for (const auto &entity : deletable)
        sendQueue_->removeEntityForUUID(entity->uuid);
    postMessagesChanged(difference);
    services_->persistence.deleteLocalMessages(messagesAmong(deletable));
}
