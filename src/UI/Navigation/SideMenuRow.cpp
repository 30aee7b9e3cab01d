/*
 * Draws one menu entry and keeps it in step with its item. A change of title, image or badge
 * refreshes the content through showItem(), while selection and highlighting only recolour it
 * through stateChanged(). The badge's text doubles as the row's accessibility value.
 */
#include "UI/Navigation/SideMenuRow.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/RZRoundedLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/SideMenuItem.h"

SideMenuRow::SideMenuRow(const std::shared_ptr<SideMenuItem> &item)
    : item_(item), field_(std::make_shared<UIView>()), icon_(std::make_shared<UIImageView>()),
      title_(std::make_shared<UILabel>()), badge_(std::make_shared<RZRoundedLabel>())
{
    field_->layer()->setCornerRadius(8);
    // Touches on this background must reach the row itself, which handles the tap.
    field_->setUserInteractionEnabled(false);
    title_->setFont(resvanaSystemSeventeen());
    title_->setNumberOfLines(2);
    badge_->setFont(resvanaBodyBold());
    badge_->setTextColor(Qt::white);
    badge_->setTextAlignment(TextAlignment::Center);
    badge_->setBackgroundColor(resvanaRedColor());
    keepNaturalWidth(*badge_);
    // Creates badgeGap_, which showItem() changes, so it must come before the first update.
    arrange();

    titleChanges_ = item->observe("title", [this] { showItem(); });
    imageChanges_ = item->observe("image", [this] { showItem(); });
    badgeChanges_ = item->observe("badgeValue", [this] { showItem(); });
    showItem();
    stateChanged();
}

void SideMenuRow::arrange()
{
    addConstrainedSubviews(*this, {field_, icon_, title_, badge_});
    badgeGap_ = title_->trailing() <= badge_->leading();
    // With 14 points above and below it, a title more than 24 points high makes the row grow
    // beyond 52.
    activate({
        field_->leading() == leading() + 8,
        field_->trailing() == trailing() - 8,
        field_->top() == top() + 2,
        field_->bottom() == bottom() - 2,
        icon_->centerX() == leading() + 32,
        icon_->centerY() == centerY(),
        title_->leading() == leading() + 60,
        title_->top() == top() + 14,
        title_->bottom() == bottom() - 14,
        badgeGap_,
        badge_->trailing() == trailing() - 20,
        badge_->centerY() == centerY(),
        height() >= 52,
    });
}

void SideMenuRow::showItem()
{
    title_->setText(item_->title());
    const UIImage &image = item_->image();
    // A picture marked as original keeps its own colours; other images become templates that take
    // the tint set in stateChanged().
    const bool isPicture = image.renderingMode() == UIImageRenderingMode::AlwaysOriginal;
    icon_->setImage(isPicture ? image : image.withRenderingMode(UIImageRenderingMode::AlwaysTemplate));
    const bool hasBadge = item_->badgeValue() != 0;
    badge_->setText(hasBadge ? QString::number(item_->badgeValue()) : QString());
    // The title must end at least 8 points before a badge. Without one, it may reach right up to
    // the empty label.
    badgeGap_->setConstant(hasBadge ? -8 : 0);
}

void SideMenuRow::stateChanged()
{
    // Selection takes precedence over highlighting, so pressing the current row doesn't change its
    // look.
    field_->setBackgroundColor(isSelected()          ? resvanaBrightBlueColor05()
                                   : isHighlighted() ? resvanaGrayColor05()
                                                     : QColor(Qt::transparent));
    title_->setTextColor(isSelected() ? resvanaBrightBlueColor01() : resvanaGrayColor01());
    icon_->setTintColor(isSelected() ? resvanaBrightBlueColor01() : resvanaGrayColor());
}

QString SideMenuRow::defaultAccessibilityLabel() const
{
    return item_->title();
}

QString SideMenuRow::defaultAccessibilityValue() const
{
    return badge_->text();
}
