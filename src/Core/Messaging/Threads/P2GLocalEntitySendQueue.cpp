/*
 * Works through localEntities_ in a cycle: trySendNextUnsentEntity starts the first entity that
 * isn't in sentEntityUUIDs_, and its response reaches sendEnded, which schedules a retry, goes on
 * to the next entity or calls fail to stop. isSending_ stays true during the wait for a retry.
 * currentRun_ rises with each attempt and each stop, so only the latest attempt's response counts.
 */
#include "Core/Messaging/Threads/P2GLocalEntitySendQueue.h"

#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Weak.h"

static constexpr int retryCountPerEntity = 2;
// In seconds, multiplied by the number of the retry: the retries follow 0.25 and 0.5 seconds after
// the failures, which makes three sends at most.
static constexpr double initialResendInterval = 0.25;

P2GLocalEntitySendStatus P2GLocalEntitySendQueue::statusForEntity(const P2GLocalEntity &entity) const
{
    using enum P2GLocalEntitySendStatus;
    // The order of the checks matters. An entity waiting for its retry is still Sending, and one
    // that failed earlier counts as Queued while the queue runs, because its turn will come again.
    if (!localEntities_.contains(entity.uuid))
        return NotQueued;
    if (sentEntityUUIDs_.contains(entity.uuid))
        return Sent;
    if (entity.uuid == uuidOfEntityBeingSent_)
        return Sending;
    return !isSending_ && entity.sendFailed ? Failed : Queued;
}

P2GLocalEntitySendQueue::Entities P2GLocalEntitySendQueue::entitiesStartingAt(int index) const
{
    Entities entities;
    for (; index < count(); ++index)
        entities.push_back(localEntities_[index]);
    return entities;
}

void P2GLocalEntitySendQueue::appendEntity(const Entity &entity, const P2GLocalEntity::SendCompletion &completion)
{
    // If the collection refuses the entity, the completion isn't kept and won't run. Appending
    // doesn't start the queue.
    if (localEntities_.add(entity->uuid, entity) && completion)
        completions_[entity->uuid].push_back(completion);
}

void P2GLocalEntitySendQueue::insertEntityMaintainingOrder(const Entity &entity)
{
    // Only a strictly later timestamp counts, so an entity goes behind those of the same time:
    // 10:00 added to 10:00 and 10:05 lands at index 1.
    const auto later = std::ranges::find_if(
        localEntities_, [&](const auto &entry) { return entry.value->timestamp > entity->timestamp; });
    localEntities_.insert(int(later - localEntities_.begin()), {{entity->uuid, entity}});
}

void P2GLocalEntitySendQueue::removeEntityForUUID(const QUuid &uuid)
{
    // A send in progress isn't interrupted; sendEnded notices that the entity has gone and moves
    // on.
    if (const int index = localEntities_.indexOf(uuid); index >= 0)
        localEntities_.removeAt(index);
    sentEntityUUIDs_.remove(uuid);
    completions_.remove(uuid);
}

std::vector<P2GLocalEntity::SendCompletion> P2GLocalEntitySendQueue::removeConfirmedEntity(const QUuid &uuid)
{
    // Taken first, because the removal below discards them.
    const auto completions = completions_.take(uuid);
    removeEntityForUUID(uuid);
    return completions;
}

void P2GLocalEntitySendQueue::startSending()
{
    // A running queue reaches newly added entities by itself.
    if (!isSending_)
        trySendNextUnsentEntity();
}

void P2GLocalEntitySendQueue::stopSending()
{
    // Makes a pending response outdated. Its entity counts as unsent, so the next start begins
    // with it.
    ++currentRun_;
    retry_ = {};
    uuidOfEntityBeingSent_ = {};
    currentResendAttempt_ = 0;
    setSendingEntities(false);
}

void P2GLocalEntitySendQueue::trySendNextUnsentEntity()
{
    const auto next = std::ranges::find_if(localEntities_,
                                           [this](const auto &entry) { return !sentEntityUUIDs_.contains(entry.key); });
    if (next == localEntities_.end())
        return setSendingEntities(false);
    const Entity entity = next->value;
    // Everything from here on is announced, since entities behind this one may change from Failed
    // to Queued.
    const Entities waiting = entitiesStartingAt(int(next - localEntities_.begin()));
    // The server can confirm an entity that is waiting for its retry.
    if (std::exchange(uuidOfEntityBeingSent_, entity->uuid) != entity->uuid)
        currentResendAttempt_ = 0;
    // Must precede the announcement, because statusForEntity reads isSending_.
    setSendingEntities(true);
    announce(waiting);
    entity->sendCallback(guarded(this, [this, entity, run = ++currentRun_](const Error &error) {
        if (run == currentRun_)
            sendEnded(entity, error);
    }));
}

void P2GLocalEntitySendQueue::sendEnded(const Entity &entity, const Error &error)
{
    // The entity may have been removed while its send ran. Then the result no longer matters, even
    // an error, and the queue continues.
    const bool wasConfirmed = !localEntities_.contains(entity->uuid);
    const bool mayRetry = currentResendAttempt_ < retryCountPerEntity && !isNotConnectedToNetworkError(error);
    if (error && !wasConfirmed && mayRetry) {
        ++currentResendAttempt_;
        retry_ = Clock::after(initialResendInterval * currentResendAttempt_, [this] { trySendNextUnsentEntity(); });
        return;
    }
    currentResendAttempt_ = 0;
    // Cleared before anything is announced, or a failed entity would still be reported as Sending.
    uuidOfEntityBeingSent_ = {};
    if (error && !wasConfirmed)
        return fail(entity, error);
    if (!wasConfirmed) {
        // Inserted first, so that listeners see Sent and the next search skips the entity.
        sentEntityUUIDs_.insert(entity->uuid);
        announce({entity});
        for (const auto &completion : completions_.take(entity->uuid))
            completion({});
    }
    trySendNextUnsentEntity();
}

void P2GLocalEntitySendQueue::fail(const Entity &entity, const Error &error)
{
    // Includes entities that were never tried: if B fails before C, both get the error and their
    // completions run with it.
    const Entities stopped = entitiesStartingAt(localEntities_.indexOf(entity->uuid));
    // A completion may remove its entity or start the queue again.
    std::vector<P2GLocalEntity::SendCompletion> completions;
    for (const Entity &waiting : stopped) {
        waiting->sendFailed = true;
        waiting->sendError = error;
        for (const auto &completion : completions_.take(waiting->uuid))
            completions.push_back(completion);
    }
    // Comes before the announcement, because Failed is reported only while the queue is stopped.
    setSendingEntities(false);
    announce(stopped);
    for (const auto &completion : completions)
        completion(error);
}

void P2GLocalEntitySendQueue::setSendingEntities(bool isSending)
{
    if (std::exchange(isSending_, isSending) != isSending && sendingEntitiesChanged)
        sendingEntitiesChanged();
}

void P2GLocalEntitySendQueue::announce(const Entities &entities) const
{
    if (entityStatusesChanged)
        entityStatusesChanged(entities);
}
