/*
 * Feeds one unread count to both the badge and the spoken label, so that the two stay in step.
 */
#include "UI/DesignSystem/Badges/MessagesBarButtonItem.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"

static QString messagesLabel(int unread)
{
    // Zero gets the plain label, and the short circuit then doesn't ask for the variant.
    if (unread != 0 && trackVariant("ios_accessibility_updates") == 1)
        return pluralizedStringForTag("ios_new_mn_messages_num_unread_no_variable", unread);
    return translatedStringForTag("ios_pb_messages");
}

MessagesBarButtonItem::MessagesBarButtonItem()
    : RZBadgeBarButtonItem({.iconGlyph = "ricon-inbox",
                            .badgeColor = resvanaRedColor(),
                            .imageExtraLeadingInset = 10,
                            .imageExtraTrailingInset = 6,
                            .touchExtraTrailingInset = 4})
{
    // Gives the button its label from the start. The badge already holds 0, so nothing animates.
    setUnreadThreads(0);
}

void MessagesBarButtonItem::setUnreadThreads(int count)
{
    setBadgeValue(count, true);
    view()->setAccessibilityLabel(messagesLabel(count));
}
