/*
 * Keeps the account's notification settings in memory and sends at most one change of a type at a
 * time. refresh() replaces the settings with the server's list and lays newer accepted changes
 * over it. updateNotificationType() records the wanted value in changes_, sendChange() sends it,
 * and didSendChange() either sends a newer value or tells the caller the outcome. If no answer
 * comes, readBack() refreshes to find out whether the change took effect.
 */
#include "Core/Notifications/Settings/RZNotificationsSettingsManager.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Notifications/RZKNotificationsRequestConfig.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static Error noSettingsError()
{
    return errorWithResvanaCode(0, translatedStringForTag("ios_pb_settings_no_notifications_error"));
}

RZNotificationsSettingsManager &RZNotificationsSettingsManager::sharedInstance()
{
    return *singleton([] { return std::make_shared<RZNotificationsSettingsManager>(); });
}

RZNotificationsSettingsManager::RZNotificationsSettingsManager()
    : sessionEnd_(AccountSession::onEnd([this](auto) {
          clearSettings();
          // Answers for an ended session are dropped by its guard, so an entry left here would
          // keep the next account's change of that type waiting.
          changes_.clear();
      })),
      languageChanges_(NotificationCenter::observe(RZLanguageChange, [this](auto) { clearSettings(); }))
{
}

bool RZNotificationsSettingsManager::isExpired() const
{
    constexpr qint64 maximumAge = 300;
    return isStale(lastRefresh_, maximumAge);
}

std::optional<bool> RZNotificationsSettingsManager::isEnabled(const QString &type) const
{
    // The first match decides here, while setEnabled() changes each match. Nullopt means that no
    // loaded group has the type.
    for (const NotificationSettingsGroup &group : settings_) {
        for (const NotificationSetting &setting : group.notifications) {
            if (setting.type == type)
                return setting.isEnabled;
        }
    }
    return std::nullopt;
}

void RZNotificationsSettingsManager::clearSettings()
{
    settings_.clear();
    lastRefresh_ = {};
}

std::optional<RZNotificationsSettingsManager::Groups>
RZNotificationsSettingsManager::settingsFromResponse(const QVariantMap &response)
{
    // A missing list means a bad response, whereas an empty one is valid and gives no groups.
    if (!objectForKey<QVariantList>(response, "notifications_settings"))
        return std::nullopt;
    Groups groups;
    for (const QVariantMap &group : arrayOfDictsForKey(response, "notifications_settings")) {
        groups.push_back({stringForKey(group, "title"), stringForKey(group, "desc"), {}});
        for (const QVariantMap &setting : arrayOfDictsForKey(group, "notifications"))
            groups.back().notifications.push_back(
                {stringForKey(setting, "name"), stringForKey(setting, "type"), boolForKey(setting, "enabled")});
    }
    return groups;
}

RequestHandle RZNotificationsSettingsManager::refresh(const Completion &completion)
{
    RZKNotificationsRequestConfig request;
    request.notificationsSettings = 1;
    request.allNotification = 0;
    // The session and the number of accepted changes are noted when the request starts. If
    // accepted_ has 2 entries then and 3 when the response arrives, only the entry at index 2 is
    // applied again.
    const auto received = [=, this, session = AccountSession::current(),
                           acceptedBefore = accepted_.size()](const QVariant &response, const Error &error) {
        const auto settings = settingsFromResponse(response.toMap());
        if (error || !settings || !session.isCurrent())
            return completion(error ? error : noSettingsError());
        settings_ = *settings;
        // The server may have written the response before these changes.
        for (size_t index = acceptedBefore; index < accepted_.size(); ++index)
            setEnabled(settings_, accepted_[index].first, accepted_[index].second);
        lastRefresh_ = Calendar::now();
        completion({});
    };
    return backend().send(request, received);
}

void RZNotificationsSettingsManager::setEnabled(Groups &groups, const QString &type, bool isEnabled)
{
    for (NotificationSettingsGroup &group : groups) {
        for (NotificationSetting &setting : group.notifications) {
            if (setting.type == type)
                setting.isEnabled = isEnabled;
        }
    }
}

void RZNotificationsSettingsManager::updateNotificationType(const QString &type, bool isEnabled,
                                                            const Completion &completion)
{
    const bool isSending = changes_.contains(type);
    // If a change of this type is under way, its entry is overwritten and waits for
    // didSendChange(). Turning a type on, off and on again quickly sends the first on and then the
    // last; only the last completion is called.
    changes_[type] = {isEnabled, completion};
    if (!isSending)
        sendChange(type);
}

// One at a time, because the server could receive two in the wrong order.
void RZNotificationsSettingsManager::sendChange(const QString &type)
{
    Change &change = changes_.at(type);
    change.wasSent = true;
    // Copied, because updateNotificationType() may overwrite the entry before the answer arrives.
    const bool isEnabled = change.isEnabled;
    const auto completion = [=, this](const Error &error) {
        if (!error) {
            setEnabled(settings_, type, isEnabled);
            accepted_.emplace_back(type, isEnabled);
        }
        didSendChange(type, error);
    };
    RZKNotificationsRequestConfig request;
    request.setNotificationsSettings = {QStringLiteral("%1::%2").arg(type).arg(int(isEnabled))};
    const auto received = [=, this](const QVariant &response, const Error &error) {
        // The server may have applied a change whose answer got lost, so the settings are read
        // back. Without a connection the error is passed on directly.
        if (isUnanswered(error) && !isNotConnectedToNetworkError(error))
            return readBack(type, isEnabled, error, completion);
        // A response without update_status counts as success.
        const QVariant status = response.toMap().value("update_status", "ok");
        completion(error || status == "ok" ? error : badResponseError());
    };
    backend().send(request, AccountSession::current().guard(received)).detach();
}

void RZNotificationsSettingsManager::didSendChange(const QString &type, const Error &error)
{
    if (!changes_.at(type).wasSent)
        return sendChange(type);
    // The entry is taken out before the completion runs, so that the completion can start another
    // change of the same type.
    const Completion completion = changes_.extract(type).mapped().completion;
    completion(error);
}

void RZNotificationsSettingsManager::readBack(const QString &type, bool wanted, const Error &error,
                                              const Completion &completion)
{
    lastRefresh_ = {}; // also if they can't be loaded now
    const auto refreshed = [=, this](const Error &failure) {
        // The original error is reported unless the refreshed settings show the wanted value; a
        // type that isn't listed doesn't match either.
        completion(!failure && isEnabled(type) == wanted ? Error() : error);
    };
    refresh(AccountSession::current().guard(refreshed)).detach();
}
