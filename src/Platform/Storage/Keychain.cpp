#include "Platform/Storage/Keychain.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"

#include <QFile>
#include <QThread>
#include <qt6keychain/keychain.h>

#include <future>

namespace {

struct JobResult
{
    QKeychain::Error error = QKeychain::OtherError;
    QByteArray secret;
};

// Secret service jobs need an event loop, which dispatch queues don't have.
QObject *jobLoop()
{
    static QObject *loop = [] {
        auto *thread = new QThread;
        thread->setObjectName("Keychain");
        thread->start();
        auto *loop = new QObject;
        loop->moveToThread(thread);
        return loop;
    }();
    return loop;
}

JobResult run(std::function<QKeychain::Job *()> makeJob)
{
    auto promise = std::make_shared<std::promise<JobResult>>();
    auto result = promise->get_future();
    QMetaObject::invokeMethod(jobLoop(), [promise, makeJob = std::move(makeJob)] {
        QKeychain::Job *job = makeJob();
        QObject::connect(job, &QKeychain::Job::finished, job, [promise](QKeychain::Job *job) {
            const auto *reading = qobject_cast<QKeychain::ReadPasswordJob *>(job);
            promise->set_value({job->error(), reading ? reading->binaryData() : QByteArray()});
        });
        job->start();
    });
    return result.wait_for(std::chrono::seconds(10)) == std::future_status::ready ? result.get() : JobResult();
}

} // namespace

// All secrets, accessed only on the keychain's queue. They are stored as one secret service entry, because the service
// can't list an application's entries.
class Keychain::Vault
{
public:
    Vault(const QString &file, const QString &entry) : file_(file), entry_(entry) {}

    void open()
    {
        const QVariantMap inFile = PropertyList::readFile(file_).toMap();
        if (!entry_.isEmpty()) {
            const JobResult found = run([entry = entry_] {
                auto *job = new QKeychain::ReadPasswordJob(entry);
                job->setKey(entry);
                return job;
            });
            serviceAnswers_ = found.error == QKeychain::NoError || found.error == QKeychain::EntryNotFound;
            secrets_ = PropertyList::read(found.secret).toMap();
        }
        // The file exists only if the service was unavailable last time, so its secrets are newer.
        secrets_.insert(inFile);
        if (serviceAnswers_ && !inFile.isEmpty())
            logIfFailed("Saving the keychain", save());
    }

    QVariantMap of(const QString &service) const { return secrets_.value(service).toMap(); }

    Error replace(const QString &service, const QVariantMap &secrets)
    {
        if (secrets == of(service))
            return {};
        secrets_.insert(service, secrets);
        return save();
    }

private:
    Error save()
    {
        if (serviceAnswers_) {
            const JobResult saved = run([entry = entry_, secrets = PropertyList::write(secrets_)] {
                auto *job = new QKeychain::WritePasswordJob(entry);
                job->setKey(entry);
                job->setBinaryData(secrets);
                return job;
            });
            if (saved.error == QKeychain::NoError) {
                QFile::remove(file_);
                return {};
            }
        }
        return PropertyList::writeFile(file_, secrets_);
    }

    const QString file_, entry_;
    QVariantMap secrets_;
    bool serviceAnswers_ = false;
};

Keychain::Keychain(const QString &file, const QString &secretEntry) : vault_(std::make_shared<Vault>(file, secretEntry))
{
    queue_.async([vault = vault_] { vault->open(); });
}

std::shared_ptr<Keychain> Keychain::shared()
{
    return AppFolders::shared<Keychain>([] {
        return std::make_shared<Keychain>(AppFolders::applicationSupport() + "/Keychain.plist",
                                          AppFolders::areTemporary() ? QString() : QStringLiteral("resvana"));
    });
}

Error Keychain::ask(std::function<Error(Vault &)> question) const
{
    auto promise = std::make_shared<std::promise<Error>>();
    auto answer = promise->get_future();
    queue_.async([vault = vault_, promise, question = std::move(question)] { promise->set_value(question(*vault)); });
    if (answer.wait_for(std::chrono::seconds(1)) != std::future_status::ready)
        return Error(errorDomain, NoAnswer, {{"message", "The secret service timed out"}});
    return answer.get();
}

std::optional<QByteArray> Keychain::value(const QString &service, const QString &account, Error *error) const
{
    auto found = std::make_shared<QVariant>(); // shared, because the reply may arrive after the timeout
    const Error failure = ask([=](Vault &vault) {
        *found = vault.of(service).value(account);
        return Error();
    });
    if (error)
        *error = failure;
    return failure || !found->isValid() ? std::nullopt : std::optional(found->toByteArray());
}

Error Keychain::set(const QString &service, const QString &account, const QByteArray &value) const
{
    return ask([=](Vault &vault) {
        QVariantMap secrets = vault.of(service);
        secrets.insert(account, value);
        return vault.replace(service, secrets);
    });
}

Error Keychain::remove(const QString &service, const QString &account) const
{
    return ask([=](Vault &vault) {
        QVariantMap secrets = vault.of(service);
        secrets.remove(account);
        return vault.replace(service, secrets);
    });
}

Error Keychain::removeAll(const QString &service) const
{
    return ask([=](Vault &vault) { return vault.replace(service, {}); });
}
