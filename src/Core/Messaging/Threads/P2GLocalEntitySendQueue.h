#pragma once

#include "Core/Messaging/Entities/P2GEntity.h"
#include "Core/Messaging/Entities/P2GOrderedEntityCollection.h"
#include "Platform/Foundation/Object.h"

#include <QSet>

enum class P2GLocalEntitySendStatus { NotQueued, Queued, Sending, Failed, Sent };

// Sends what the guest wrote in a thread, one entity at a time and in order. A failed send is retried twice, unless
// there is no connection; then the queue stops, so that nothing overtakes the failed entity. Sent entities stay in the
// queue until the thread has the server's copies. Main thread only.
class P2GLocalEntitySendQueue : public Object
{
public:
    using Entity = std::shared_ptr<P2GLocalEntity>;
    using Entities = std::vector<Entity>;

    std::function<void()> sendingEntitiesChanged;
    std::function<void(const Entities &)> entityStatusesChanged;

    int count() const { return localEntities_.count(); }
    const Entity &operator[](int index) const { return localEntities_[index]; }
    // -1 if it isn't in the queue.
    int indexOfEntityWithUUID(const QUuid &uuid) const { return localEntities_.indexOf(uuid); }
    Entities allLocalEntities() const { return entitiesStartingAt(0); }

    bool isSendingEntities() const { return isSending_; }
    P2GLocalEntitySendStatus statusForEntity(const P2GLocalEntity &entity) const;
    const QSet<QUuid> &sentEntityUUIDs() const { return sentEntityUUIDs_; }

    // The completion runs once the entity is sent, or has finally failed.
    void appendEntity(const Entity &entity, const P2GLocalEntity::SendCompletion &completion = {});
    // By timestamp.
    void insertEntityMaintainingOrder(const Entity &entity);
    // Drops the entity's completions.
    void removeEntityForUUID(const QUuid &uuid);
    // For an entity that the server has, even if its response hasn't arrived. Returns the completions to call.
    std::vector<P2GLocalEntity::SendCompletion> removeConfirmedEntity(const QUuid &uuid);

    // Continues with the first unsent entity.
    void startSending();
    void stopSending();

private:
    Entities entitiesStartingAt(int index) const;
    void trySendNextUnsentEntity();
    void sendEnded(const Entity &entity, const Error &error);
    void fail(const Entity &entity, const Error &error);
    void setSendingEntities(bool isSending);
    void announce(const Entities &entities) const;

    P2GOrderedEntityCollection<QUuid, Entity> localEntities_;
    QSet<QUuid> sentEntityUUIDs_;
    QHash<QUuid, std::vector<P2GLocalEntity::SendCompletion>> completions_;
    bool isSending_ = false;
    QUuid uuidOfEntityBeingSent_;
    int currentResendAttempt_ = 0;
    int currentRun_ = 0; // a response to an earlier run is ignored
    Subscription retry_;
};
