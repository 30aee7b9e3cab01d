#pragma once

#include "Platform/Notifications/UIUserNotification.h"

// The buttons of notifications about messages. The names are shared with the messaging service.
namespace P2GUserNotificationCategoryProvider {
inline const QString propertyMessagesCategoryName = QStringLiteral("p2gmsg");
inline const QString propertySpecialRequestsCategoryName = QStringLiteral("p2gsr"); // has no buttons
inline const QString propertySpecialRequestQuestionsCategoryName = QStringLiteral("p2gquestion");

inline const QString markAsReadActionIdentifier = QStringLiteral("mark-as-read");
inline const QString openConversationActionIdentifier = QStringLiteral("open-conversation");
inline const QString quickReplyActionIdentifier = QStringLiteral("quick-reply");
inline const QString specialRequestReplyYesActionIdentifier = QStringLiteral("reply-yes");
inline const QString specialRequestReplyNoActionIdentifier = QStringLiteral("reply-no");

std::vector<UIUserNotificationCategory> userNotificationCategories();
} // namespace P2GUserNotificationCategoryProvider
