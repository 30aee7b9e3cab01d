/*
 * Builds the two button sets for notifications: reply, mark as read and open for messages, no and
 * yes for questions. The header's identifiers tie a tapped button to its action, whatever the
 * language of its title.
 */
#include "Core/Messaging/Pushes/P2GUserNotificationCategoryProvider.h"

#include "Core/Localization/TranslatedStrings.h"

// Titles are translated during the call, so a list kept from before a language change still has
// the old ones.
std::vector<UIUserNotificationCategory> P2GUserNotificationCategoryProvider::userNotificationCategories()
{
    return {
        {propertyMessagesCategoryName,
         {{.identifier = quickReplyActionIdentifier,
           .title = translatedStringForTag("ios_p2g_push_reply"),
           .takesText = true},
          {.identifier = markAsReadActionIdentifier, .title = translatedStringForTag("ios_p2g_message_mark_as_read")},
          {.identifier = openConversationActionIdentifier,
           .title = translatedStringForTag("ios_p2g_push_view_conversation"),
           .opensApplication = true}}},
        {propertySpecialRequestQuestionsCategoryName,
         {{.identifier = specialRequestReplyNoActionIdentifier, .title = translatedStringForTag("no")},
          {.identifier = specialRequestReplyYesActionIdentifier, .title = translatedStringForTag("yes")}}}};
}
