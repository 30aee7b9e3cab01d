/*
 * Stacks a circle, a title and a badge, and works out their sizes and frames by hand. The circle
 * holds an image view and a glyph label that both cover its full area. Changes to the content or
 * the title width invalidate the intrinsic size and request a layout, while changes of state or
 * tint only affect colour and alpha. sizeThatFits() and layoutSubviews() rely on the same
 * diameter, title width and gap, so they must be changed together.
 */
#include "UI/DesignSystem/Buttons/RZCircularButton.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Buttons/RZCircularButtonBadgeLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double titleDistance = 6;

RZCircularButton::RZCircularButton(double circleDiameter)
    : circleDiameter_(circleDiameter), titleWidth_(circleDiameter), circle_(std::make_shared<UIView>()),
      imageView_(std::make_shared<UIImageView>()), circleTitleLabel_(std::make_shared<UILabel>()),
      titleLabel_(std::make_shared<UILabel>()), badgeLabel_(std::make_shared<RZCircularButtonBadgeLabel>())
{
    // Touches on the circle should reach the control itself and not this subview.
    circle_->setUserInteractionEnabled(false);
    circle_->layer()->setCornerRadius(circleDiameter / 2);
    imageView_->setContentMode(UIViewContentMode::Center);
    // The glyph is half as large as the circle: 30 points for a diameter of 60.
    circleTitleLabel_->setFont(resvanaFontWithSize(circleDiameter / 2));
    circleTitleLabel_->setTextColor(Qt::white);
    titleLabel_->setFont(resvanaBody());
    titleLabel_->setTextColor(resvanaGrayColor01());
    badgeLabel_->setFont(resvanaBoldSmall());
    badgeLabel_->setTextColor(Qt::white);
    badgeLabel_->setBackgroundColor(resvanaRedColor());
    badgeLabel_->setClipsToBounds(true);
    badgeLabel_->setHidden(true);
    for (const auto &label : {circleTitleLabel_, titleLabel_, badgeLabel_})
        label->setTextAlignment(TextAlignment::Center);

    circle_->addSubview(imageView_);
    circle_->addSubview(circleTitleLabel_);
    addSubview(circle_);
    addSubview(titleLabel_);
    // Added last so that it lies on top of the circle it overlaps.
    addSubview(badgeLabel_);
    showCircle();
}

void RZCircularButton::setImage(const UIImage &image)
{
    imageView_->setImage(image);
}

void RZCircularButton::setBadgeString(const QString &badge)
{
    showOrHide(*badgeLabel_, badge);
    setNeedsLayout();
}

void RZCircularButton::setTitleWidth(double width)
{
    titleWidth_ = width;
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZCircularButton::subviewContentSizeChanged()
{
    // Callers change the labels directly through the accessors, so this is where a new text or
    // font leads to a new size.
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZCircularButton::stateChanged()
{
    showCircle();
    setAlpha(isEnabled() ? 1 : 0.5);
}

void RZCircularButton::showCircle()
{
    // An invalid colour means that no highlight colour was set, and a darker tint takes its place.
    const QColor pressed = highlightColor_.isValid() ? highlightColor_ : tintColor().darker(125);
    circle_->setBackgroundColor(isHighlighted() ? pressed : tintColor());
}

QString RZCircularButton::defaultAccessibilityLabel() const
{
    return titleLabel_->text();
}

QSizeF RZCircularButton::sizeThatFits(const QSizeF &) const
{
    // An empty title counts as zero height, which also drops the gap. A diameter of 60 gives 60
    // without a title and 60 + 6 + 18 = 84 with one 18 points high.
    const double title = titleLabel_->text().isEmpty() ? 0 : titleLabel_->sizeThatFits({titleWidth_, 0}).height();
    return {std::max(circleDiameter_, titleWidth_), circleDiameter_ + (title > 0 ? titleDistance + title : 0)};
}

void RZCircularButton::layoutSubviews()
{
    const double middle = bounds().width() / 2, radius = circleDiameter_ / 2;
    circle_->setFrame({middle - radius, 0, circleDiameter_, circleDiameter_});
    imageView_->setFrame(circle_->bounds());
    circleTitleLabel_->setFrame(circle_->bounds());
    titleLabel_->setFrame({middle - titleWidth_ / 2, circleDiameter_ + titleDistance, titleWidth_,
                           titleLabel_->sizeThatFits({titleWidth_, 0}).height()});

    const QSizeF badge = badgeLabel_->intrinsicContentSize();
    // For a radius of 30 this is 22.5, which puts the badge's centre 22.5 to the side of the
    // circle's centre and 7.5 below the top, just outside the circle's edge.
    const double shoulder = radius * 0.75;
    // The size is set first, then setCenter() moves the badge without changing it.
    badgeLabel_->setFrame({{}, badge});
    badgeLabel_->setCenter({isRightToLeft() ? middle - shoulder : middle + shoulder, radius - shoulder});
    // Half the height rounds the ends fully: a circle when width equals height, otherwise a pill.
    badgeLabel_->layer()->setCornerRadius(badge.height() / 2);
}
