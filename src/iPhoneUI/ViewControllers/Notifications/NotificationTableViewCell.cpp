/*
 * Lays out a notification as a title with a round badge after it, and a text with the date below.
 * setNotification fills the cell and shows the badge for unread notifications; when a displayed
 * one becomes read, the badge can shrink away instead of vanishing at once. The cell's height
 * follows from its constraints.
 */
#include "iPhoneUI/ViewControllers/Notifications/NotificationTableViewCell.h"

#include "Core/Localization/Dates/NotificationCenterRelativeDateFormatter.h"
#include "Core/Notifications/Center/NotificationRecord.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

NotificationTableViewCell::NotificationTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : DarkeningTableViewCell(style, reuseIdentifier),
      titleLabel_(styledLabel(resvanaTitleLight(), resvanaBrightBlueColor(), 0)),
      subtitleLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      dateLabel_(styledLabel(resvanaBody(), resvanaBrightBlueColor())), badgeView_(std::make_shared<UIView>())
{
    constexpr double inset = 10, gap = 15, badgeSize = 13;
    // Same inset as the texts, so the separator lines up with them.
    setSeparatorInset({0, inset, 0, inset});
    badgeView_->setBackgroundColor(resvanaBrightBlueColor());
    // Half of 13 is 6.5, which turns the square into a circle.
    badgeView_->layer()->setCornerRadius(badgeSize / 2);
    // The date isn't squeezed; the subtitle gives way instead.
    keepNaturalWidth(*dateLabel_);
    UIView &content = *contentView();
    addConstrainedSubviews(content, {titleLabel_, badgeView_, subtitleLabel_, dateLabel_});
    // From top to bottom 18, title, 5, subtitle and 22 add up to the height: a title of 20 and a
    // subtitle of 40 give 105. Badge and date aren't part of this sum; they hang on the title's
    // center and the subtitle's first baseline.
    activate({
        badgeView_->width() == badgeSize,
        badgeView_->height() == badgeSize,
        titleLabel_->leading() == content.leading() + inset,
        badgeView_->leading() == titleLabel_->trailing() + gap,
        badgeView_->trailing() == content.trailing() - inset,
        badgeView_->centerY() == titleLabel_->centerY(),
        subtitleLabel_->leading() == content.leading() + inset,
        dateLabel_->leading() == subtitleLabel_->trailing() + gap,
        dateLabel_->trailing() == content.trailing() - inset,
        dateLabel_->firstBaseline() == subtitleLabel_->firstBaseline(),
        titleLabel_->top() == content.top() + 18,
        subtitleLabel_->top() == titleLabel_->bottom() + 5,
        // Required constraints would conflict while the row has no height.
        (subtitleLabel_->bottom() == content.bottom() - 22).withPriority(UILayoutPriorityRequired - 1),
    });
}

void NotificationTableViewCell::setNotification(const NotificationRecord &notification, bool animated)
{
    // A missing title or body becomes an empty text, so a reused cell doesn't keep the former one.
    titleLabel_->setText(notification.title.value_or(QString()));
    subtitleLabel_->setText(notification.body.value_or(QString()));
    // Worked out once per call, so the text doesn't follow the clock until the cell is set again.
    dateLabel_->setText(NotificationCenterRelativeDateFormatter::localizedShortStringFromDate(notification.date));
    dateLabel_->setTextColor(notification.isViewed ? resvanaGrayColor03() : resvanaBrightBlueColor());
    // Animates only if the badge is fully visible, as after showing an unread notification. A
    // second call once it is read finds alpha 0 and just sets it to 0 again.
    if (animated && notification.isViewed && badgeView_->alpha() == 1)
        hideUnreadIndicatorAnimated();
    else
        badgeView_->setAlpha(notification.isViewed ? 0 : 1);
}

void NotificationTableViewCell::hideUnreadIndicatorAnimated()
{
    // Shrinks to 0.01 and not to 0, because a scale of 0 can't be inverted.
    constexpr double duration = 0.35, smallest = 0.01;
    // The transform is reset at the end, so the badge has its full size when it shows next. That
    // last step captures the badge itself and doesn't need the cell to be alive.
    UIView::animate(
        duration,
        [this] {
            badgeView_->setAlpha(0);
            badgeView_->setTransform(QTransform::fromScale(smallest, smallest));
        },
        [badge = badgeView_](bool) { badge->setTransform({}); });
}
