/*
 * Runs access to the secrets as blocks on one queue, where a Store keeps them in memory and writes
 * the whole set back on each change. Public lookups and changes go through perform(), which opens
 * the store first, runs the block and waits for a limited time; start() queues a block without
 * waiting. Two flags on the store link the sides: isLate says that a caller has given up, and
 * hasFailed that the last load or save failed. Together they decide when the notification is
 * posted.
 */
#include "Platform/Storage/Keychain.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/SecretService.h"

#include <QFile>

#include <future>

static const QString keyService = QStringLiteral("EncryptedDictionary");

// Compares keys by value and ignores the names in `added`, so adding a known key changes nothing.
// The names count up: the first is "key", and with one key present the next becomes "key 2".
static QVariantMap withKeys(QVariantMap known, const QVariantMap &added)
{
    for (const QVariant &key : added) {
        if (!known.values().contains(key))
            known.insert(known.isEmpty() ? "key" : QString("key %1").arg(known.size() + 1), key);
    }
    return known;
}

// All secrets, accessed only on the keychain's queue. They are stored as one secret service entry, because the service
// can't list an application's entries.
class Keychain::Store
{
public:
    Store(const QString &file, std::shared_ptr<SecretService> service) : file_(file), service_(std::move(service)) {}

    Error open()
    {
        if (isOpen_)
            return {};
        if (!mayAsk())
            return refusal();
        QByteArray stored;
        const auto status = service_ ? service_->read(stored) : SecretService::Status::NoService;
        // A missing service is no failure, since the file then takes its place.
        hasFailed = isRefused_ = status == SecretService::Status::Refused;
        if (isRefused_)
            return refusal();
        if (status == SecretService::Status::NoService)
            service_ = nullptr;
        isOpen_ = true;
        secrets_ = PropertyList::read(stored).toMap();

        // The file exists only if the last run had no service, so its secrets are newer.
        const QVariantMap inFile = PropertyList::readFile(file_).toMap();
        // Merged before the insert below, which replaces whole services and would otherwise drop
        // the keys that only the secret service has.
        const QVariantMap keys = withKeys(of(keyService), inFile.value(keyService).toMap());
        secrets_.insert(inFile);
        if (!keys.isEmpty())
            secrets_.insert(keyService, keys);
        if (service_ && !inFile.isEmpty())
            logIfFailed("Moving secrets to the secret service", save(secrets_)); // the next save tries again
        return {};
    }

    QVariantMap of(const QString &service) const { return secrets_.value(service).toMap(); }

    Error replace(const QString &service, const QVariantMap &secrets)
    {
        if (secrets == of(service))
            return {};
        // Changes a copy, so that after a failed save the memory still matches what is stored.
        QVariantMap changed = secrets_;
        changed.insert(service, secrets);
        const Error error = save(changed);
        if (!error)
            secrets_ = changed;
        return error;
    }

    Error askAgain()
    {
        // Lets mayAsk() pass once even though the service may still be locked.
        isRefused_ = false;
        const Error error = open();
        // Without a keyring only a write asks for one.
        return error ? error : save(secrets_);
    }

    // Whether a caller has given up waiting. Thread-safe.
    std::atomic<bool> isLate = false;
    // Whether the last attempt to load or save failed. Other calls read only what is in memory.
    bool hasFailed = false;

private:
    static Error refusal() { return Error(errorDomain, Refused, {{"message", "The secret service refused access"}}); }

    // The user may have unlocked the service since they refused, but must not be asked at every call.
    bool mayAsk() const { return !isRefused_ || !service_ || service_->isUnlocked(); }

    Error save(const QVariantMap &secrets)
    {
        const Error error = write(secrets);
        hasFailed = bool(error);
        return error;
    }

    Error write(const QVariantMap &secrets)
    {
        if (!service_)
            return PropertyList::writeFile(file_, secrets);
        if (!mayAsk())
            return refusal();
        // Any status but Success counts as a refusal here, so later writes are turned away until
        // the service is unlocked or askAgain() is called.
        isRefused_ = service_->write(PropertyList::write(secrets)) != SecretService::Status::Success;
        if (isRefused_)
            return refusal();
        // Only now does the service hold everything. A file left behind would override newer
        // secrets at the next start.
        QFile::remove(file_);
        return {};
    }

    const QString file_;
    std::shared_ptr<SecretService> service_;
    QVariantMap secrets_;
    bool isOpen_ = false;
    bool isRefused_ = false;
};

Keychain::Keychain(const QString &file, std::shared_ptr<SecretService> service)
    : store_(std::make_shared<Store>(file, std::move(service)))
{
    // Begins loading at once without waiting; the future is dropped, since later calls find the
    // outcome in the store.
    start([](Store &store) { return store.open(); });
}

std::shared_ptr<Keychain> Keychain::shared()
{
    return AppFolders::shared<Keychain>([] {
        return std::make_shared<Keychain>(AppFolders::applicationSupport() + "/Keychain.plist",
                                          AppFolders::areTemporary() ? SecretService::temporary()
                                                                     : SecretService::desktop("resvana"));
    });
}

std::future<Error> Keychain::start(std::function<Error(Store &)> work) const
{
    auto promise = std::make_shared<std::promise<Error>>();
    // Captures the store itself, so the work keeps it alive and needs no pointer to the keychain.
    queue_.async([store = store_, promise, work = std::move(work)] {
        const bool hadFailed = store->hasFailed;
        // The result is set before isLate is read; perform() relies on that order.
        promise->set_value(work(*store));
        if (store->isLate.exchange(false) || (hadFailed && !store->hasFailed))
            DispatchQueue::main().async([] { NotificationCenter::post(KeychainAnsweredNotification); });
    });
    return promise->get_future();
}

Error Keychain::perform(std::function<Error(Store &)> work) const
{
    using namespace std::chrono_literals;
    auto result = start([work = std::move(work)](Store &store) {
        const Error error = store.open();
        return error ? error : work(store);
    });
    // While the service asks the user, only the first call waits.
    if (result.wait_for(store_->isLate ? 0s : 1s) == std::future_status::ready)
        return result.get();
    store_->isLate = true;
    // The result may have come just before the flag was set, when nobody would announce it. If it
    // is still missing here, the work has yet to read the flag and will post the notification.
    if (result.wait_for(0s) == std::future_status::ready)
        return result.get();
    return Error(errorDomain, TimedOut, {{"message", "The secret service timed out"}});
}

void Keychain::askAgain() const
{
    start([](Store &store) {
        store.isLate = true; // reports the answer, whatever it is, but not that of an earlier call
        return store.askAgain();
    });
}

std::optional<QByteArray> Keychain::value(const QString &service, const QString &account, Error *error) const
{
    auto found = std::make_shared<QVariant>(); // shared, because the reply may arrive after the timeout
    const Error failure = perform([=](Store &store) {
        *found = store.of(service).value(account);
        return Error();
    });
    if (error)
        *error = failure;
    return failure || !found->isValid() ? std::nullopt : std::optional(found->toByteArray());
}

Error Keychain::set(const QString &service, const QString &account, const QByteArray &value) const
{
    // Captures by value, since the block may still run after this call has timed out. Reading and
    // replacing in one block keeps other changes from slipping in between.
    return perform([=](Store &store) {
        QVariantMap secrets = store.of(service);
        secrets.insert(account, value);
        return store.replace(service, secrets);
    });
}

Error Keychain::remove(const QString &service, const QString &account) const
{
    return perform([=](Store &store) {
        QVariantMap secrets = store.of(service);
        secrets.remove(account);
        return store.replace(service, secrets);
    });
}

Error Keychain::removeAll(const QString &service) const
{
    return perform([=](Store &store) { return store.replace(service, {}); });
}

QByteArrayList Keychain::keys(Error *error) const
{
    auto found = std::make_shared<QByteArrayList>();
    *error = perform([=](Store &store) {
        for (const QVariant &key : store.of(keyService))
            *found << key.toByteArray();
        return Error();
    });
    return *error ? QByteArrayList() : *found;
}

Error Keychain::addKey(const QByteArray &key) const
{
    // The empty name is a placeholder that withKeys() ignores. For a known key the map stays
    // equal, and replace() returns without saving.
    return perform(
        [=](Store &store) { return store.replace(keyService, withKeys(store.of(keyService), {{QString(), key}})); });
}
