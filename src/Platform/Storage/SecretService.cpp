#include "Platform/Storage/SecretService.h"

#include <QDBusConnection>
#include <QDBusConnectionInterface>
#include <QThread>
#include <qt6keychain/keychain.h>

#include <future>

namespace {

struct JobResult
{
    QKeychain::Error error = QKeychain::OtherError;
    QByteArray secret;
};

// The secret service's jobs need an event loop, which a queue has none of.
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

bool isSecretServiceInstalled()
{
    const QDBusConnectionInterface *bus = QDBusConnection::sessionBus().interface();
    if (!bus)
        return false;
    const QStringList names = bus->registeredServiceNames().value() + bus->activatableServiceNames().value();
    return names.contains("org.freedesktop.secrets") || names.contains("org.kde.kwalletd5");
}

SecretService::Status statusOf(const JobResult &result)
{
    using enum SecretService::Status;
    switch (result.error) {
    case QKeychain::NoError: return Success;
    case QKeychain::NoBackendAvailable:
    case QKeychain::NotImplemented: return NoService;
    // The library uses this code both for a missing service and for a failing one.
    case QKeychain::OtherError: return isSecretServiceInstalled() ? Refused : NoService;
    default: return Refused;
    }
}

class DesktopSecretService : public SecretService
{
public:
    explicit DesktopSecretService(const QString &entry) : entry_(entry) {}

    Status read(QByteArray &data) override
    {
        const JobResult result = run([entry = entry_] {
            auto *job = new QKeychain::ReadPasswordJob(entry);
            job->setKey(entry);
            return job;
        });
        data = result.secret;
        return result.error == QKeychain::EntryNotFound ? Status::Success : statusOf(result);
    }

    Status write(const QByteArray &data) override
    {
        return statusOf(run([entry = entry_, data] {
            auto *job = new QKeychain::WritePasswordJob(entry);
            job->setKey(entry);
            job->setBinaryData(data);
            return job;
        }));
    }

private:
    const QString entry_;
};

} // namespace

std::shared_ptr<SecretService> SecretService::desktop(const QString &entry)
{
    return std::make_shared<DesktopSecretService>(entry);
}
