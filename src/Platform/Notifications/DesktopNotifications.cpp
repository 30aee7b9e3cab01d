/*
 * Shows banners through the desktop's notification service on D-Bus and routes the user's
 * responses back. The first banner triggers a query for the service's capabilities, and banners
 * wait in a queue until the answer is there. The reply to each Notify call brings the id under
 * which the callback is stored in shown_, where incoming signals look it up. Call watchers are
 * children of signals_, which also serves as the context of their handlers, so these don't run
 * once it is gone.
 */
#include "Platform/Notifications/DesktopNotifications.h"

#include "Platform/Notifications/NotificationSignals.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/BringToFront.h"

#include <QDBusMessage>
#include <QDBusPendingCallWatcher>

namespace {

const QString service = QStringLiteral("org.freedesktop.Notifications");
const QString path = QStringLiteral("/org/freedesktop/Notifications");
const QString replyAction = QStringLiteral("inline-reply");

QDBusMessage methodCall(const char *method, const QVariantList &arguments = {})
{
    QDBusMessage call = QDBusMessage::createMethodCall(service, path, service, method);
    call.setArguments(arguments);
    return call;
}

} // namespace

NotificationSignals::NotificationSignals(QDBusConnection bus, Responded responded, std::function<void(uint)> closed)
    : responded_(std::move(responded)), closed_(std::move(closed))
{
    // The slots are matched by their text, so a changed signature in NotificationSignals shows up
    // only at run time.
    bus.connect(service, path, service, "ActivationToken", this, SLOT(activationTokenReceived(uint, QString)));
    bus.connect(service, path, service, "ActionInvoked", this, SLOT(actionInvoked(uint, QString)));
    bus.connect(service, path, service, "NotificationReplied", this, SLOT(notificationReplied(uint, QString)));
    bus.connect(service, path, service, "NotificationClosed", this, SLOT(notificationClosed(uint, uint)));
}

std::shared_ptr<DesktopNotifications> DesktopNotifications::onSessionBus()
{
    // Tests and trial runs must not disturb the user.
    return std::make_shared<DesktopNotifications>(AppFolders::areTemporary() ? QDBusConnection("none")
                                                                             : QDBusConnection::sessionBus());
}

DesktopNotifications::DesktopNotifications(const QDBusConnection &bus) : bus_(bus)
{
    // Without a connection signals_ stays null. show() then returns early, so nothing gets into
    // shown_.
    if (bus_.isConnected())
        signals_ = std::make_unique<NotificationSignals>(
            bus_, [this](uint id, const QString &action, const QString &text) { responded(id, action, text); },
            [this](uint id) { shown_.remove(id); });
}

// Defined where NotificationSignals is a complete type, as deleting it requires.
DesktopNotifications::~DesktopNotifications() = default;

void DesktopNotifications::show(const Banner &banner, Responded responded)
{
    if (!bus_.isConnected())
        return;
    if (capabilities_)
        return send(banner, std::move(responded));
    waiting_.push_back([this, banner, responded = std::move(responded)] { send(banner, responded); });
    // Only the first banner in the queue sends the query. Later ones wait for the same answer.
    if (waiting_.size() == 1)
        askForCapabilities();
}

void DesktopNotifications::askForCapabilities()
{
    auto *watcher = new QDBusPendingCallWatcher(bus_.asyncCall(methodCall("GetCapabilities")), signals_.get());
    QObject::connect(watcher, &QDBusPendingCallWatcher::finished, signals_.get(), [this, watcher] {
        // Emptied even on failure: these banners are dropped, and the next one finds an empty
        // queue and asks again.
        const auto banners = std::exchange(waiting_, {});
        watcher->deleteLater();
        if (watcher->isError())
            return; // there is no service
        // Must be set before the banners run, because send() reads the capabilities.
        capabilities_ = watcher->reply().arguments().value(0).toStringList();
        for (const auto &show : banners)
            show();
    });
}

void DesktopNotifications::send(const Banner &banner, Responded responded)
{
    // The list alternates identifiers and titles. "default" stands for activating the notification
    // itself.
    QStringList actions{"default", QString()};
    for (const UIUserNotificationAction &action : banner.actions) {
        // If the service can't take text, the action becomes an ordinary button under its own
        // identifier.
        const bool takesText = action.takesText && capabilities_->contains(replyAction);
        actions << (takesText ? replyAction : action.identifier) << action.title;
    }
    // A service that supports markup would interpret characters such as ampersands, so the text is
    // escaped for it alone.
    const QString body = capabilities_->contains("body-markup") ? banner.body.toHtmlEscaped() : banner.body;
    const QVariantMap hints{{"desktop-entry", "resvana"}, {"suppress-sound", !banner.hasSound}};
    // The reply's name in the service differs from the action's.
    const auto replier = std::ranges::find_if(banner.actions, &UIUserNotificationAction::takesText);
    const QString replyIdentifier = replier == banner.actions.end() ? QString() : replier->identifier;
    // Translates the service's names back: "default" becomes an empty identifier, and
    // "inline-reply" that of the banner's first action that takes text.
    const Shown shown{
        banner.identifier, [=](const QString &action, const QString &text) {
            responded(action == "default" ? QString() : action == replyAction ? replyIdentifier : action, text);
        }};

    constexpr int defaultTimeout = -1;
    auto *watcher = new QDBusPendingCallWatcher(
        bus_.asyncCall(methodCall("Notify",
                                  {"Resvana", identifierOnBus(banner.identifier), Bundle::main()->path("icon.svg"),
                                   banner.title, body, actions, hints, defaultTimeout})),
        signals_.get());
    QObject::connect(watcher, &QDBusPendingCallWatcher::finished, signals_.get(), [this, watcher, shown] {
        if (!watcher->isError())
            shown_.insert(watcher->reply().arguments().value(0).toUInt(), shown);
        watcher->deleteLater();
    });
}

void DesktopNotifications::responded(uint id, const QString &action, const QString &typedText)
{
    // The signals report the notifications of all programs.
    const auto shown = shown_.constFind(id);
    if (shown == shown_.constEnd())
        return;
    const ActivationToken token(signals_->activationToken());
    // Calls a copy, since the entry may leave shown_ while the callback runs.
    Responded(shown->responded)(action, typedText);
}

uint DesktopNotifications::identifierOnBus(const QString &identifier) const
{
    // Banners with an empty identifier never match, so they neither replace one another nor can be
    // closed by name. The service doesn't use 0 as an id, so it can mean "not found".
    for (const auto &[id, shown] : shown_.asKeyValueRange()) {
        if (!identifier.isEmpty() && shown.identifier == identifier)
            return id;
    }
    return 0;
}

void DesktopNotifications::close(const QString &identifier)
{
    // The entry stays in shown_ until the service reports the notification as closed.
    if (const uint id = identifierOnBus(identifier))
        bus_.asyncCall(methodCall("CloseNotification", {id}));
}

void DesktopNotifications::closeAll()
{
    for (const uint id : shown_.keys())
        bus_.asyncCall(methodCall("CloseNotification", {id}));
}

void DesktopNotifications::showBadge(int number) const
{
    if (!bus_.isConnected())
        return;
    // Broadcast as a signal, so no reply is awaited. With a number of 0 the badge is hidden.
    QDBusMessage update = QDBusMessage::createSignal("/", "com.canonical.Unity.LauncherEntry", "Update");
    update << "application://resvana.desktop" << QVariantMap{{"count", qint64(number)}, {"count-visible", number > 0}};
    bus_.send(update);
}
