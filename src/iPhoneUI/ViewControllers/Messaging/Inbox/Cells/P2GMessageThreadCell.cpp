/*
 * Extends the property row with a time label on the second line and a round unread badge at the
 * end. setThread takes the unread count from the shared model and the texts from the thread, and
 * showStatus picks the third line and its style. Cells are reused, so both methods set the read
 * look as well as the unread one.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GMessageThreadCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Dates/P2GRelativeDateFormatter.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double badgeSize = 13;

P2GMessageThreadCell::P2GMessageThreadCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : P2GPropertyTableViewCell(style, reuseIdentifier), badgeView_(std::make_shared<UIView>()),
      labelReceivedTime_(styledLabel(resvanaBody(), resvanaGrayColor03()))
{
    badgeView_->setBackgroundColor(resvanaBrightBlueColor());
    // Half of the side, 13 / 2 = 6.5, turns the square badge into a circle.
    badgeView_->layer()->setCornerRadius(badgeSize / 2);
    setAccessibilityText(*badgeView_, "ios_pb_concierge_notification_title");
    // The time keeps its full width, so when space is short the stay dates beside it give way.
    keepNaturalWidth(*labelReceivedTime_);
    secondLine_->addArrangedSubview(labelReceivedTime_);
    row_->addArrangedSubview(badgeView_);
    activate({badgeView_->width() == badgeSize, badgeView_->height() == badgeSize});
}

void P2GMessageThreadCell::setThread(const P2GMessageThreadWithRecentMessages &thread)
{
    const auto &model = P2GMessageThreadsViewModel::sharedModel();
    const bool isRead = model.numberOfUnreadMessagesInThread(thread.messageThread) == 0;
    setMessageThread(thread.messageThread);
    // A thread may have no recent messages, and back() on an empty container is undefined; the
    // empty text makes showStatus fall back to the summary.
    showStatus(thread.recentMessages.empty() ? QString() : thread.recentMessages.back()->text, isRead);
    labelReceivedTime_->setText(
        P2GRelativeDateFormatter::localizedShortStringFromDate(thread.latestMessageTimestamp()));
    labelReceivedTime_->setTextColor(isRead ? resvanaGrayColor03() : resvanaBrightBlueColor());
    badgeView_->setHidden(isRead);
}

void P2GMessageThreadCell::showStatus(const QString &latestText, bool isRead)
{
    const bool showsLatest = trackVariant("ios_p2g_show_last_message_in_inbox") == 1;
    const QString summary = isRead ? translatedStringForTag("ios_p2g_no_new_messages_header")
                                   : translatedStringForTag("ios_pb_concierge_notification_title");
    // In variant 1 an unread "See you at 3" is shown itself, in bold; with no latest text the
    // summary takes its place, still in bold. In other variants the summary is shown whatever the
    // text.
    const bool showsText = showsLatest && !latestText.isEmpty();
    labelLine3_->setText(showsText ? latestText : summary);
    badgeView_->setIsAccessibilityElement(showsText); // otherwise the summary says it
    // One variant marks unread threads by font, the other by color. Each branch sets its property
    // for read threads too, or a reused cell would keep the unread style.
    if (showsLatest)
        labelLine3_->setFont(isRead ? resvanaBody() : resvanaBodyBold());
    else
        labelLine3_->setTextColor(isRead ? resvanaGrayColor01() : resvanaBrightBlueColor());
}
