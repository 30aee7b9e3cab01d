#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Subscription.h"

#include <QDateTime>
#include <QVariantMap>

#include <functional>
#include <map>
#include <vector>

struct NotificationSetting
{
    QString name;
    QString type; // identifies it to the server
    bool isEnabled = false;
};

struct NotificationSettingsGroup
{
    QString title;
    QString description;
    std::vector<NotificationSetting> notifications;
};

// Which kinds of notifications the signed-in user receives. The server names and groups them. Main thread only.
class RZNotificationsSettingsManager : public Object
{
public:
    using Groups = std::vector<NotificationSettingsGroup>;
    using Completion = std::function<void(const Error &)>;

    static RZNotificationsSettingsManager &sharedInstance();
    RZNotificationsSettingsManager();

    // As downloaded last. Empty before, and after a sign-out or a change of the language, which the texts are in.
    const Groups &settings() const { return settings_; }
    const QDateTime &lastRefresh() const { return lastRefresh_; }
    // True five minutes after the last download, and before the first one.
    bool isExpired() const;
    // Nullopt without such a setting.
    std::optional<bool> isEnabled(const QString &type) const;

    // An error leaves the settings unchanged.
    RequestHandle refresh(const Completion &completion);
    // Changes the settings once the server has accepted the change. The request isn't cancelled with its screen. If the
    // type is changed again meanwhile, that change is sent next, and only its completion is called.
    void updateNotificationType(const QString &type, bool isEnabled, const Completion &completion);
    bool isSendingChange(const QString &type) const { return changes_.contains(type); }

    // Nullopt if the response has none.
    static std::optional<Groups> settingsFromResponse(const QVariantMap &response);
    static void setEnabled(Groups &groups, const QString &type, bool isEnabled);

private:
    struct Change
    {
        bool isEnabled = false;
        Completion completion;
        bool wasSent = false;
    };

    void clearSettings();
    void sendChange(const QString &type);
    void didSendChange(const QString &type, const Error &error);
    // After a lost response the server's settings tell whether the change was made.
    void readBack(const QString &type, bool wanted, const Error &error, const Completion &completion);

    Groups settings_;
    QDateTime lastRefresh_;
    std::map<QString, Change> changes_;              // the last one of each type, until the server has responded to it
    std::vector<std::pair<QString, bool>> accepted_; // all changes that the server has made
    Subscription sessionEnd_, languageChanges_;
};
