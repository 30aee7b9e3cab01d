#include "Platform/Storage/Keychain.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/SecretService.h"

#include <QFile>

#include <future>

// All secrets, accessed only on the keychain's queue. They are stored as one secret service entry, because the service
// can't list an application's entries.
class Keychain::Store
{
public:
    Store(const QString &file, std::shared_ptr<SecretService> service) : file_(file), service_(std::move(service)) {}

    // After a failure the next call tries again, because the user may have unlocked the service by then.
    Error open()
    {
        if (isOpen_)
            return {};
        QByteArray stored;
        const auto status = service_ ? service_->read(stored) : SecretService::Status::NoService;
        if (status == SecretService::Status::Refused)
            return refusal();
        if (status == SecretService::Status::NoService)
            service_ = nullptr;
        isOpen_ = true;
        secrets_ = PropertyList::read(stored).toMap();

        // The file exists only if the last run had no service, so its secrets are newer.
        const QVariantMap inFile = PropertyList::readFile(file_).toMap();
        secrets_.insert(inFile);
        if (service_ && !inFile.isEmpty())
            logIfFailed("Moving secrets to the secret service", save(secrets_)); // the next save tries again
        return {};
    }

    QVariantMap of(const QString &service) const { return secrets_.value(service).toMap(); }

    // For any thread.
    std::atomic<int> pendingCalls = 0;
    std::atomic<bool> isLate = false;

    Error replace(const QString &service, const QVariantMap &secrets)
    {
        if (secrets == of(service))
            return {};
        QVariantMap changed = secrets_;
        changed.insert(service, secrets);
        const Error error = save(changed);
        if (!error)
            secrets_ = changed;
        return error;
    }

private:
    static Error refusal() { return Error(errorDomain, Refused, {{"message", "The secret service refused access"}}); }

    Error save(const QVariantMap &secrets) const
    {
        if (!service_)
            return PropertyList::writeFile(file_, secrets);
        if (service_->write(PropertyList::write(secrets)) != SecretService::Status::Success)
            return refusal();
        QFile::remove(file_);
        return {};
    }

    const QString file_;
    std::shared_ptr<SecretService> service_;
    QVariantMap secrets_;
    bool isOpen_ = false;
};

Keychain::Keychain(const QString &file, std::shared_ptr<SecretService> service)
    : store_(std::make_shared<Store>(file, std::move(service)))
{
    queue_.async([store = store_] { (void)store->open(); });
}

std::shared_ptr<Keychain> Keychain::shared()
{
    return AppFolders::shared<Keychain>([] {
        return std::make_shared<Keychain>(AppFolders::applicationSupport() + "/Keychain.plist",
                                          AppFolders::areTemporary() ? nullptr : SecretService::desktop("resvana"));
    });
}

Error Keychain::perform(std::function<Error(Store &)> work) const
{
    auto promise = std::make_shared<std::promise<Error>>();
    auto result = promise->get_future();
    // While the desktop asks the user to unlock the service, only the first call waits.
    const std::chrono::seconds patience(store_->isLate && store_->pendingCalls > 0 ? 0 : 1);
    ++store_->pendingCalls;
    queue_.async([store = store_, promise, work = std::move(work)] {
        const Error error = store->open();
        promise->set_value(error ? error : work(*store));
        store->isLate = false;
        --store->pendingCalls;
    });
    if (result.wait_for(patience) == std::future_status::ready)
        return result.get();
    if (patience.count() > 0)
        store_->isLate = true;
    return Error(errorDomain, TimedOut, {{"message", "The secret service timed out"}});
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
