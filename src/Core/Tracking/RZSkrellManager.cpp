/*
 * Keeps events in a store on disk and uploads them in batches. Work on the store and on the upload
 * state runs on the context's queue, so addSkrell can return before its event is saved. An upload
 * reads the first events, hands them to the Upload callback and removes them only once that
 * reports success. The next batch then follows at once, until nothing is left.
 */
#include "Core/Tracking/RZSkrellManager.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/Encrypted.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/ObjectContext.h"
#include "Platform/Storage/StorageCipher.h"

#include <QJsonDocument>

static constexpr double secondsBetweenUploads = 60;
static constexpr int skrellsInABatch = 100;

namespace {

class StoredSkrell : public StoredObject
{
public:
    Stored<QString> message{this, "message"};
    Stored<QString> type{this, "type"};
    Stored<QDateTime> dateCreated{this, "dateCreated"};
    // As it is uploaded. It may name reservations and users, and outlast their session.
    Encrypted<QVariantMap> userInfo{this, "userInfo"};
};

} // namespace

RZSkrellManager::RZSkrellManager()
    : store_(ObjectStore::at(AppFolders::applicationSupport() + "/skrells.sqlite", {entity<StoredSkrell>("Skrell")})),
      context_(store_->context())
{
}

RZSkrellManager &RZSkrellManager::sharedSkrellManager()
{
    return singleton([] { return RZSkrellManager(); });
}

// Maps and lists become compact JSON, so a list of 1 and 2 is sent as "[1,2]". What is neither
// text, number, map nor list takes QVariant's own conversion, which gives an empty string for
// types it can't convert.
static QString asText(const QVariant &value)
{
    if (isText(value) || isNumber(value))
        return stringValue(value);
    if (value.typeId() == QMetaType::QVariantMap || value.typeId() == QMetaType::QVariantList)
        return QJsonDocument::fromVariant(value).toJson(QJsonDocument::Compact);
    return value.toString();
}

static QVariantMap uploadedData(const QVariantMap &userInfo)
{
    QVariantMap data;
    for (const auto &[name, entry] : userInfo.asKeyValueRange()) {
        // The wrapper is recognised by its type and taken off here, so the upload sees the bare
        // value with its type kept.
        const bool isRaw = entry.canConvert<RZSkrellRawObject>();
        data.insert(name, isRaw ? entry.value<RZSkrellRawObject>().value : asText(entry));
    }
    return data;
}

void RZSkrellManager::addSkrell(RZSkrell skrell)
{
    {
        // Held only for the check, because muting can change on another thread. An event that has
        // passed it is stored even if its message is muted a moment later.
        std::lock_guard guard(mutedMutex_);
        if (skrell.message.isEmpty() || mutedMessages_.contains(skrell.message))
            return;
    }
    // Stamped before queueing, so the date is that of the call, however long the queue takes.
    if (!skrell.dateCreated.isValid())
        skrell.dateCreated = Calendar::now();
    context_->async([skrell = std::move(skrell)](ObjectContext &context) {
        // Indexed by the enum's number, so the order must match SkrellType: Kpi is 2 and gives
        // "kpi". A new type needs a name here.
        static const char *const typeNames[] = {"event", "error", "kpi", "cloudevent"};
        const auto stored = context.make<StoredSkrell>();
        stored->message = skrell.message;
        stored->type = typeNames[int(skrell.type)];
        stored->dateCreated = skrell.dateCreated;
        stored->userInfo = uploadedData(skrell.userInfo);
        logIfFailed("Saving events", context.save());
    });
}

void RZSkrellManager::setMutedSkrellMessages(const QSet<QString> &messages)
{
    std::lock_guard guard(mutedMutex_);
    mutedMessages_ = messages;
}

void RZSkrellManager::protectStoredData()
{
    context_->async([this](ObjectContext &context) {
        Error error;
        const bool isLocked = !StorageCipher::load(error);
        for (const auto &skrell : context.fetch<StoredSkrell>()) {
            // Read before the field is cleared. If the cipher can't be loaded, the event keeps its
            // message, type and date and loses only its data.
            const QVariantMap data = skrell->userInfo();
            skrell->userInfo = QVariantMap();
            if (!isLocked)
                skrell->userInfo = data; // written again, now encrypted
        }
        logIfFailed("Saving events", context.save());
        store_->emptyLog();
    });
}

int RZSkrellManager::numberOfSkrells(const QString &message)
{
    size_t count = 0;
    // Waits for the queue, since the block writes to the local count.
    context_->sync(
        [&](ObjectContext &context) { count = context.fetch<StoredSkrell>(where("message") == message).size(); });
    return int(count);
}

void RZSkrellManager::setUpload(Upload upload)
{
    context_->async([this, upload = std::move(upload)](ObjectContext &) {
        upload_ = upload;
        // An empty Upload replaces the timer with an empty subscription, and uploadBatch() then
        // returns early. Events are still stored.
        uploads_ = upload ? Clock::every(secondsBetweenUploads, [this] { uploadNow(); }) : Subscription();
    });
}

void RZSkrellManager::uploadNow()
{
    context_->async([this](ObjectContext &) { uploadBatch(); });
}

// Must run on the context's queue, as it uses upload_ and isUploading_ without a lock.
void RZSkrellManager::uploadBatch()
{
    // A second batch started before the first is settled would fetch the same events and send them
    // twice.
    if (!upload_ || isUploading_)
        return;
    // While the keychain is locked, encrypted events can't be read.
    Error error;
    if (!StorageCipher::load(error) && error.domain() == Keychain::errorDomain)
        return;
    const auto skrells = context_->fetch<StoredSkrell>({}, {.limit = skrellsInABatch});
    if (skrells.empty())
        return;
    isUploading_ = true;
    // Parallel lists: the elements at one index belong to one event, so each event must append to
    // all four.
    QVariantList messages, types, timestamps, data;
    for (const auto &skrell : skrells) {
        messages << skrell->message();
        types << skrell->type();
        timestamps << skrell->dateCreated().toSecsSinceEpoch();
        data << skrell->userInfo();
    }
    const QVariantMap events{{"message", messages}, {"type", types}, {"timestamp", timestamps}, {"data", data}};
    // The callback must call its completion on failure too, since isUploading_ holds back other
    // batches until then. The count is that of the events sent: if 30 were sent and 5 arrived
    // meanwhile, 30 are removed.
    upload_(events, [this, count = int(skrells.size())](bool isTaken) {
        context_->async([this, count, isTaken](ObjectContext &context) {
            isUploading_ = false;
            // A refused batch stays stored and is sent again at the next upload.
            if (!isTaken)
                return;
            // Newer events sort after the uploaded ones.
            for (const auto &skrell : context.fetch<StoredSkrell>({}, {.limit = count}))
                context.remove(skrell);
            logIfFailed("Saving events", context.save());
            // With 250 events stored, batches of 100, 100 and 50 go out in a row; the fetch after
            // them finds nothing and ends the chain.
            uploadBatch();
        });
    });
}
