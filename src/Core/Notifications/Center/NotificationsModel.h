#pragma once

#include "Core/Notifications/Center/NotificationsNetworkingService.h"
#include "Core/Notifications/Center/NotificationsPersistence.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscription.h"

// Posted for the model.
inline const QString NotificationsModelNotificationsChangedNotification =
    QStringLiteral("NotificationsModelNotificationsChangedNotification");
inline const QString NotificationsModelLoadingChangedNotification =
    QStringLiteral("NotificationsModelLoadingChangedNotification");
inline const QString NotificationsModelStatusChangedNotification =
    QStringLiteral("NotificationsModelStatusChangedNotification");
// The info holds the server's number for the icon's badge under the key below.
inline const QString NotificationsModelReceivedBadgeCountNotification =
    QStringLiteral("NotificationsModelReceivedBadgeCountNotification");
inline const QString NotificationsModelReceivedBadgeCountKey =
    QStringLiteral("NotificationsModelReceivedBadgeCountKey");

// The signed-in user's notification centre, kept in step with the server. Marks take effect at once, and are sent again
// until the server has them. Empty while signed out. Completions are optional and always run. Main thread only.
class NotificationsModel : public Object
{
public:
    enum class Status { Unknown, NotSupported, Supported };
    using Completion = std::function<void()>;

    static NotificationsModel &sharedModel();
    NotificationsModel();

    // Newest first. Some are incomplete and not to be shown.
    const NotificationRecords &notifications() const { return notifications_; }
    // Counts complete notifications only.
    int unviewedNotificationsCount() const;
    int badgeCount() const { return badgeCount_; }
    Status status() const { return status_; }
    bool isLoading() const { return loadingOperationCount_ > 0; }
    // The last refresh has failed, so that there may be notifications although the list is empty.
    bool hasFailedToLoad() const { return hasFailedToLoad_; }

    // Called once, at launch.
    void loadPersistedNotifications();
    void refreshNotifications(const Completion &completion = {});
    // Does nothing but post the changed notification if the last refresh is less than 15 minutes old.
    void refreshNotificationsIfStale();

    // These take identifiers.
    void markNotificationsAsViewed(const QStringList &identifiers);
    void markAllNotificationsAsViewed();
    void markNotificationsAsActedUpon(const QStringList &identifiers);
    void deleteNotifications(const QStringList &identifiers, const Completion &completion = {});

    // Adds one that arrived by push, unless the user has deleted it.
    void addNotification(const NotificationRecord &notification);

private:
    using Marks = NotificationsNetworkingService::Marks;

    void handleUserLoginOrLogout();
    void endSession();
    void handleLanguageChange();
    void receivePersisted(const NotificationsPersistence::Contents &contents);
    void receiveDownloaded(const NotificationsResponse &response);
    void receiveBadgeCount(const NotificationsResponse &response);
    void mergeDownloaded(NotificationRecords downloaded);
    void sendMarks(const Marks &marks, const Completion &completion = {});
    void setNotifications(NotificationRecords notifications);
    void save() const;
    void setStatus(Status status);
    void beginLoading();
    void endLoading();

    const NotificationsPersistence persistence_;
    NotificationsNetworkingService networkingService_;
    NotificationRecords notifications_;
    NotificationRecords deletedNotifications_; // the server hasn't confirmed their deletion yet
    int badgeCount_ = 0;
    Status status_ = Status::Unknown;
    QDateTime dateOfLastRefresh_; // invalid after a failure

    int loadingOperationCount_ = 0;
    bool isLoadingPersisted_ = false, isLoadPostponed_ = false;
    bool hasFailedToLoad_ = false;
    std::vector<Completion> refreshesAfterLoading_;

    Subscription sessionEnd_, userProfileChangedObserver_, languageChangedObserver_;
};
