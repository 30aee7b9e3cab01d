/*
 * Merges a page from the server into remoteMessages_ and derives which rows change, where the rows
 * are the messages followed by the send queue's entities. mergeMessages keeps the earlier list,
 * has mergePage change the current one, compares both and then adjusts the result for local
 * entities. Only after that does it store the thread, shrink the queue, post the difference and
 * run completions. Old indexes count rows before the merge, new ones rows after it.
 */
#include "Core/Messaging/Threads/P2GMessageThreadViewModel.h"

#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"

namespace {

using Messages = P2GOrderedEntityCollection<QString, std::shared_ptr<P2GRemoteMessage>>;

// The same object needs no comparison; a different object with equal content doesn't count as a
// change either.
bool isSameMessage(const std::shared_ptr<P2GRemoteMessage> &a, const std::shared_ptr<P2GRemoteMessage> &b)
{
    return a == b || *a == *b;
}

// Where a local entity's row ends up. Retired entities have no server copy in the thread, and lose their row.
struct LocalRow
{
    enum Fate { Stays, Confirmed, Retired } fate = Stays;
    int confirmedIndex = -1; // of the server's copy
};

// For a page that isn't older than the messages held.
std::vector<LocalRow> localRowsAfterMerge(const P2GLocalEntitySendQueue::Entities &entities,
                                          const P2GRemoteMessages &page, const Messages &merged,
                                          const QSet<QUuid> &sentBeforeRequest)
{
    // Maps the guest's UUID to the position of the server's copy. The positions are those after
    // the merge, so the page must have been added already. Messages without a valid client UUID
    // are skipped.
    QHash<QUuid, int> copies;
    for (const auto &message : page) {
        if (const QUuid uuid(message->clientUUID); !uuid.isNull())
            copies.insert(uuid, merged.indexOf(message->identifier));
    }
    return mapped(entities, [&](const auto &entity) {
        if (const auto copy = copies.constFind(entity->uuid); copy != copies.constEnd())
            return LocalRow{LocalRow::Confirmed, *copy};
        // An entity sent while the request was under way may be missing just because the page is
        // older, so it stays. One that was sent before the request and is still missing is
        // retired.
        return LocalRow{sentBeforeRequest.contains(entity->uuid) ? LocalRow::Retired : LocalRow::Stays};
    });
}

// Adds the changes of the local rows, which follow the messages. A confirmed entity's row becomes that of its server
// copy, unless it would overtake another row.
void addLocalRows(P2GEntityCollectionDiffResult &difference, const std::vector<LocalRow> &rows, int oldMessageCount)
{
    int lastIndex = -1;
    bool wouldOvertake = false;
    for (size_t index = 0; index < rows.size(); ++index) {
        const int oldIndex = oldMessageCount + int(index);
        const LocalRow &row = rows[index];
        // Once a row stays, later ones can't turn into messages, which would put them above it.
        wouldOvertake |= row.fate == LocalRow::Stays;
        // With three messages and entities A and B copied to 3 and 4, rows 3 and 4 become updates
        // and both insertions vanish. If A stays and B's copy is at 3, row 4 is deleted and the
        // insertion at 3 remains. The erase comes last in the condition, so an insertion is
        // dropped only if the update replaces it.
        if (row.fate == LocalRow::Confirmed && !wouldOvertake && row.confirmedIndex > lastIndex
            && std::erase(difference.insertedIndexes, row.confirmedIndex)) {
            difference.updatedIndexes.push_back(oldIndex);
            difference.updatedNewIndexes.push_back(row.confirmedIndex);
            lastIndex = row.confirmedIndex;
        } else if (row.fate != LocalRow::Stays) {
            difference.deletedIndexes.push_back(oldIndex);
        }
    }
}

} // namespace

void P2GMessageThreadViewModel::mergePage(const P2GGetMessagesResponse &page, UpdateKind kind)
{
    if (kind == UpdateKind::BeforePage) {
        RZCrashlyticsWrapper::log("Merge messages from before fetch");
        // Only the older end moves, so afterToken_ stays as it is.
        beforeToken_ = page.beforeToken;
        std::vector<Messages::Entry> older;
        for (const auto &message : page.messages)
            older.push_back({message->identifier, message});
        remoteMessages_.insert(0, older);
        return;
    }
    const bool isRefresh = kind == UpdateKind::Refresh;
    RZCrashlyticsWrapper::log(isRefresh ? "Merge messages from refresh fetch" : "Merge messages from after fetch");
    afterToken_ = page.afterToken;
    // The page's first message decides: if it is held, there is no gap before the page. An empty
    // page counts as no overlap, so a refresh that returns one clears the list.
    const bool overlaps = !page.messages.empty() && remoteMessages_.contains(page.messages.front()->identifier);
    if (overlaps) {
        RZCrashlyticsWrapper::log(isRefresh ? "Merge messages refresh We have overlap so merge"
                                            : "Merge messages after We have overlap so merge");
    } else if (isRefresh) {
        // Messages between those held and this page could be missing.
        RZCrashlyticsWrapper::log("Merge messages refresh NO overlap so delete all");
        // The held token belonged to the oldest message of the list that is now dropped. With an
        // overlap that message remains, and so does its token.
        beforeToken_ = page.beforeToken;
        remoteMessages_.clear();
        ++listNumber_;
    } else {
        RZCrashlyticsWrapper::log("Merge messages after NO overlap");
    }
    addMessages(page.messages);
    // Needs all messages of the page in the list, so that one can supersede another whatever their
    // order.
    applySupersession(page.messages);
}

void P2GMessageThreadViewModel::mergeMessages(const P2GGetMessagesResponse &page, UpdateKind kind,
                                              const QSet<QUuid> &sentBeforeRequest)
{
    if (trackVariant("ios_p2g_crashlytics_logging") == 1) {
        RZCrashlyticsWrapper::log(QString("recieved %1 messages to merge").arg(page.messages.size()));
        RZCrashlyticsWrapper::log(QString("current Remote msg count %1").arg(remoteMessages_.count()));
        RZCrashlyticsWrapper::log(QString("current local msg count %1").arg(sendQueue_->count()));
    }
    // The copy shares its message objects with the current list. It still shows the earlier state
    // because the merge replaces changed messages with other objects; altering a held one in place
    // would hide the change from the comparison.
    const Messages before = remoteMessages_;
    mergePage(page, kind);

    // The server's copies replace what the guest sent.
    P2GEntityCollectionDiffResult difference = ::difference(before, remoteMessages_, isSameMessage);
    // A snapshot that matches rows index by index, and keeps doing so while the loop below removes
    // entities from the queue.
    const auto entities = sendQueue_->allLocalEntities();
    // A page of older messages isn't searched for copies, so every local row stays.
    const std::vector<LocalRow> rows = kind == UpdateKind::BeforePage
        ? std::vector<LocalRow>(entities.size())
        : localRowsAfterMerge(entities, page.messages, remoteMessages_, sentBeforeRequest);
    addLocalRows(difference, rows, before.count());
    if (thread_)
        services_->intercomPersistence.insertOrUpdateMessages(messages(), *thread_, beforeToken_, afterToken_);

    P2GLocalMessages finished;
    std::vector<P2GLocalEntity::SendCompletion> completions;
    for (size_t index = 0; index < rows.size(); ++index) {
        if (rows[index].fate == LocalRow::Stays)
            continue;
        // Only text messages of this type are in the local store; other entities just leave the
        // queue.
        if (auto message = std::dynamic_pointer_cast<P2GLocalMessage>(entities[index]))
            finished.push_back(std::move(message));
        // Retired entities have their completions called too, as sent without an error.
        const auto calls = sendQueue_->removeConfirmedEntity(entities[index]->uuid);
        completions.insert(completions.end(), calls.begin(), calls.end());
    }
    if (!finished.empty())
        services_->persistence.deleteLocalMessages(finished);
    // Posted once the list and the queue both have the content that the new indexes refer to.
    postMessagesChanged(difference);
    // Last, because they may change the thread again.
    for (const auto &completion : completions)
        completion({});
}

// Messages are matched by identifier, so a message that the server has removed doesn't shift the others.
void P2GMessageThreadViewModel::addMessages(const P2GRemoteMessages &messages)
{
    for (const auto &message : messages) {
        if (remoteMessages_.add(message->identifier, message))
            continue;
        const auto held = remoteMessages_.valueFor(message->identifier);
        if (isSameMessage(held, message))
            continue;
        // A translation belongs to its text, so the state carries over only if the text is
        // unchanged.
        if (held->text == message->text) {
            message->translated = held->translated;
            message->language = held->language;
        }
        // The wait ends as soon as the server names the successor.
        message->awaitingSupersedesUpdate = held->awaitingSupersedesUpdate && message->supersededBy.isEmpty();
        remoteMessages_.replace(message->identifier, message);
    }
}

void P2GMessageThreadViewModel::applySupersession(const P2GRemoteMessages &messages)
{
    for (const auto &message : messages) {
        const auto superseded = remoteMessages_.valueFor(message->supersedes);
        // Skips messages that supersede nothing held, and links that are recorded already.
        if (!superseded || superseded->supersededBy == message->identifier)
            continue;
        // Changes a copy, because the list from before the merge may share the held object.
        const auto updated = std::make_shared<P2GRemoteMessage>(*superseded);
        updated->supersededBy = message->identifier;
        updated->awaitingSupersedesUpdate = false;
        remoteMessages_.replace(updated->identifier, updated);
    }
}

P2GRemoteMessages P2GMessageThreadViewModel::messages() const
{
    // Keeps the list's order and shares the message objects rather than copying them.
    P2GRemoteMessages messages;
    messages.reserve(remoteMessages_.count());
    for (const auto &entry : remoteMessages_)
        messages.push_back(entry.value);
    return messages;
}
