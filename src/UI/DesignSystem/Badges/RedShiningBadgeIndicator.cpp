/*
 * Shows the number in a centred label over a stretched background image. When the count changes,
 * the base class calls showValue and then resizes, and sizeThatFits relies on that order because
 * it measures the label.
 */
#include "UI/DesignSystem/Badges/RedShiningBadgeIndicator.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RedShiningBadgeIndicator::RedShiningBadgeIndicator()
    : background_(std::make_shared<UIImageView>(UIImage::named("BadgeBackground").stretchable(14, 0))),
      valueLabel_(std::make_shared<UILabel>())
{
    valueLabel_->setFont(resvanaBodySmallerLight());
    valueLabel_->setTextColor(Qt::white);
    valueLabel_->setTextAlignment(TextAlignment::Center);
    addSubview(background_);
    addSubview(valueLabel_);
    // Must be called here for the initial 0, since setBadgeValue(0) would return early.
    showValue();
    resizeToFit();
}

void RedShiningBadgeIndicator::showValue()
{
    valueLabel_->setText(QString::number(badgeValue()));
}

QSizeF RedShiningBadgeIndicator::sizeThatFits(const QSizeF &) const
{
    // Text 5 wide asks for 25 and gets 27; text 12 wide gets 32. The image sets the height, so it
    // stretches sideways alone.
    return {std::max(27.0, valueLabel_->intrinsicContentSize().width() + 20), background_->image().size().height()};
}

void RedShiningBadgeIndicator::layoutSubviews()
{
    background_->setFrame(bounds());
    valueLabel_->setFrame(bounds());
}
