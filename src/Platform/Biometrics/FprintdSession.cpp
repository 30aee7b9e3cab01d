/*
 * Talks to fprintd over D-Bus in a chain of asynchronous calls, where each reply starts the next
 * step. A check finds the default device and lists its fingers; a verification finds it, claims
 * it, listens for its signal and starts the scan. Errors and results meet in finish(), which gives
 * the device back and then runs the completion. A null completion marks a session that is over and
 * stops the chain.
 */
#include "Platform/Biometrics/FprintdSession.h"

#include <QDBusObjectPath>
#include <QDBusPendingCallWatcher>
#include <QTimer>

static const QString fprintdService = QStringLiteral("net.reactivated.Fprint");
static const QString deviceInterface = QStringLiteral("net.reactivated.Fprint.Device");
static const QString currentUser = QStringLiteral("");

FprintdSession::FprintdSession(const QDBusConnection &bus, std::function<void(bool)> completion)
    : bus_(bus), completion_(std::move(completion))
{
}

void FprintdSession::checkAvailability()
{
    findDevice([this] {
        send(deviceCall("ListEnrolledFingers", {currentUser}),
             [this](const QVariant &fingers) { finish(!fingers.toStringList().isEmpty()); });
    });
}

void FprintdSession::verify()
{
    findDevice([this] {
        // Set before the reply arrives, so that a session ended while Claim is under way still
        // gives the device back.
        isClaimed_ = true;
        send(deviceCall("Claim", {currentUser}), [this](const QVariant &) {
            // Only now, because the signal also reports the verifications of other programs.
            bus_.connect(fprintdService, devicePath_, deviceInterface, "VerifyStatus", this,
                         SLOT(verifyStatusDidChange(QString, bool)));
            // The reply needs no handling because the result comes with the signal. An error still
            // ends the session, in send().
            send(deviceCall("VerifyStart", {QStringLiteral("any")}), [](const QVariant &) {});
        });
    });
}

// Before it is done, the service reports scans that must be repeated.
void FprintdSession::verifyStatusDidChange(const QString &result, bool isDone)
{
    if (isDone)
        finish(result == "verify-match");
}

void FprintdSession::end()
{
    completion_ = nullptr;
    // end() can run twice, from finish() and from the subscription. The exchange lets only the
    // first run send the calls.
    if (!std::exchange(isClaimed_, false))
        return;
    // The service refuses to release a device that is still stopping. The watcher outlives this session.
    auto *stopping = new QDBusPendingCallWatcher(bus_.asyncCall(deviceCall("VerifyStop")));
    // Captures copies, not the session, which may be deleted before the reply. Release follows
    // even if VerifyStop fails.
    connect(stopping, &QDBusPendingCallWatcher::finished, stopping,
            [stopping, bus = bus_, release = deviceCall("Release")] {
                bus.send(release);
                stopping->deleteLater();
            });
}

void FprintdSession::findDevice(std::function<void()> then)
{
    // Reports the failure from the event loop, since a completion must not run inside the call
    // that started the session.
    if (!bus_.isConnected())
        return QTimer::singleShot(0, this, [this] { finish(false); });
    const auto call = QDBusMessage::createMethodCall(fprintdService, "/net/reactivated/Fprint/Manager",
                                                     "net.reactivated.Fprint.Manager", "GetDefaultDevice");
    send(call, [this, then = std::move(then)](const QVariant &device) {
        devicePath_ = device.value<QDBusObjectPath>().path();
        then();
    });
}

QDBusMessage FprintdSession::deviceCall(const QString &method, const QVariantList &arguments) const
{
    auto call = QDBusMessage::createMethodCall(fprintdService, devicePath_, deviceInterface, method);
    call.setArguments(arguments);
    return call;
}

void FprintdSession::send(const QDBusMessage &call, Then then)
{
    const auto *watcher = new QDBusPendingCallWatcher(bus_.asyncCall(call), this);
    connect(watcher, &QDBusPendingCallWatcher::finished, this, [this, watcher, then = std::move(then)] {
        // After end() a late reply does nothing more. A reply without arguments, such as Claim's,
        // passes an invalid QVariant on.
        if (watcher->isError())
            finish(false);
        else if (completion_)
            then(watcher->reply().arguments().value(0));
    });
}

void FprintdSession::finish(bool result)
{
    // Taken out first because end() clears the member. It runs last, when the session has nothing
    // left to do, so it may end the subscription.
    const auto completion = std::move(completion_);
    end();
    if (completion)
        completion(result);
}
