/*
 * Reads and writes one entry of the desktop's keychain and reports whether the keyring is
 * unlocked. QtKeychain jobs do the reading and writing: run() hands each to a dedicated thread
 * with an event loop and blocks until it has finished. Where the library's error codes are
 * ambiguous, direct D-Bus calls to the secret service settle the matter. The callers therefore get
 * blocking calls and a Status.
 */
#include "Platform/Storage/SecretService.h"

#include "Platform/Foundation/Singletons.h"

#include <QDBusConnection>
#include <QDBusConnectionInterface>
#include <QDBusMessage>
#include <QDBusMetaType>
#include <QDBusObjectPath>
#include <QDBusVariant>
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
    // Created once, on first use, and kept until the process ends. QThread runs an event loop by
    // default, and calls invoked on the object are executed there once it has been moved.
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

// Must not be called on the job thread itself, which would then wait for a job that needs its own
// event loop.
JobResult run(std::function<QKeychain::Job *()> makeJob)
{
    // Shared, because the handler below still needs the promise after the function that starts the
    // job has returned.
    auto promise = std::make_shared<std::promise<JobResult>>();
    auto result = promise->get_future();
    QMetaObject::invokeMethod(jobLoop(), [promise, makeJob = std::move(makeJob)] {
        QKeychain::Job *job = makeJob();
        // Connected before the start, so that the end of the job cannot be missed. For a write job
        // the cast gives null and the secret stays empty.
        QObject::connect(job, &QKeychain::Job::finished, job, [promise](QKeychain::Job *job) {
            const auto *reading = qobject_cast<QKeychain::ReadPasswordJob *>(job);
            promise->set_value({job->error(), reading ? reading->binaryData() : QByteArray()});
        });
        job->start();
    });
    return result.get();
}

bool isSecretServiceInstalled()
{
    const QDBusConnectionInterface *bus = QDBusConnection::sessionBus().interface();
    // Null without a connection to the session bus.
    if (!bus)
        return false;
    // Activatable names count too, since such a service is started on demand and need not be
    // running yet.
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
    // This includes EntryNotFound, so read() has to deal with that code before it comes here.
    default: return Refused;
    }
}

QDBusMessage callSecretService(const QString &path, const char *interface, const char *method,
                               const QVariantList &arguments)
{
    // The call blocks until the reply arrives. A failure comes back as a message of type
    // ErrorMessage, which callers must expect.
    QDBusMessage call = QDBusMessage::createMethodCall("org.freedesktop.secrets", path, interface, method);
    call.setArguments(arguments);
    return QDBusConnection::sessionBus().call(call);
}

const QString servicePath = QStringLiteral("/org/freedesktop/secrets");
const char *const serviceInterface = "org.freedesktop.Secret.Service";

// The library reports an entry that the user declined to unlock as missing. One that is taken for missing is replaced
// by the next write, so a failure counts as locked, unless the entry is in the wallet of a desktop without this
// service.
bool isLocked(const QString &entry)
{
    using Attributes = QMap<QString, QString>;
    // The map type must be known to Qt D-Bus before it can be sent as an argument. Registering it
    // again does no harm.
    qDBusRegisterMetaType<Attributes>();
    const Attributes attributes{{"server", entry}};
    const QDBusMessage reply =
        callSecretService(servicePath, serviceInterface, "SearchItems", {QVariant::fromValue(attributes)});
    if (reply.type() == QDBusMessage::ErrorMessage)
        return QDBusError(reply).type() != QDBusError::ServiceUnknown;
    // SearchItems replies with two lists, the unlocked matches and then the locked ones. Only the
    // second matters here.
    return !qdbus_cast<QList<QDBusObjectPath>>(reply.arguments().value(1)).isEmpty();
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
        // A missing entry is a success with empty data, which lets a caller tell a first use from
        // a refusal.
        if (result.error == QKeychain::EntryNotFound)
            return isLocked(entry_) ? Status::Refused : Status::Success;
        return statusOf(result);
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

    bool isUnlocked() override
    {
        const QDBusMessage keyring = callSecretService(servicePath, serviceInterface, "ReadAlias", {"default"});
        // An error reply contains no object path, so the path is then empty and the keyring counts
        // as not unlocked.
        const QString path = keyring.arguments().value(0).value<QDBusObjectPath>().path();
        if (path.size() <= 1) // there is none yet
            return false;
        const QDBusMessage locked = callSecretService(path, "org.freedesktop.DBus.Properties", "Get",
                                                      {"org.freedesktop.Secret.Collection", "Locked"});
        // Compared with false instead of negated, so that a failed call, which leaves an invalid
        // variant, does not pass for unlocked.
        return locked.arguments().value(0).value<QDBusVariant>().variant() == QVariant(false);
    }

private:
    const QString entry_;
};

} // namespace

std::shared_ptr<SecretService> SecretService::desktop(const QString &entry)
{
    return std::make_shared<DesktopSecretService>(entry);
}

// Returns the slot itself by reference, so that callers can put a service into it or clear it. The
// pointer may be null.
std::shared_ptr<SecretService> &SecretService::temporary()
{
    struct Temporary
    {
        std::shared_ptr<SecretService> service;
    };
    return singleton<Temporary>().service;
}
