/*
 * Combines an icon glyph and a count badge in a button whose size depends on the icon and its
 * insets. The icon is placed by frame in layoutSubviews and the badge by constraints made once in
 * the constructor, so both calculations must keep using the same insets. The badge holds the
 * count, and the accessibility value is read back from there.
 */
#include "UI/DesignSystem/Badges/RZBadgeBarButtonView.h"

#include "UI/DesignSystem/Badges/RZBadgeView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBadgeBarButtonView::RZBadgeBarButtonView(const RZBadgeBarButtonLook &look)
    : look_(look), icon_(labelWithCustomFont(resvanaFontWithSize(look.fontSize), look.iconGlyph, tintColor())),
      badge_(std::make_shared<RZBadgeView>())
{
    badge_->setBackgroundColor(look.badgeColor);
    badge_->setTranslatesAutoresizingMaskIntoConstraints(false);
    addSubview(icon_);
    addSubview(badge_);
    // The middle of the badge's edge touches the corner of the icon. A long number begins further to the left, because
    // the bar ends 8 points beyond the button.
    const double shoulder = look.imageExtraLeadingInset + icon_->bounds().width();
    // The space above the centred icon. An icon 20 high in the 44 point button gives 12, so the
    // badge's centre lies at 13.
    const double top = (sizeThatFits({}).height() - icon_->bounds().height()) / 2;
    // The leading position is the weaker wish and gives way to the trailing limit. With insets of
    // 10 and 6 and an icon 20 wide, the button is 36 wide, the badge begins at 22 and may reach
    // 42; once it is wider than 20, it moves towards the icon.
    activate({
        (badge_->leading() == leading() + (shoulder - 8)).withPriority(UILayoutPriorityDefaultHigh),
        badge_->trailing() <= trailing() + 6,
        badge_->centerY() == this->top() + (top + 1),
    });
    sizeToFit();
}

void RZBadgeBarButtonView::setBadgeValue(int value, bool animated)
{
    badge_->setBadgeValue(value, animated);
}

QRectF RZBadgeBarButtonView::popoverPresentationRect() const
{
    return icon_->frame().translated(0, 5);
}

QSizeF RZBadgeBarButtonView::sizeThatFits(const QSizeF &) const
{
    // The badge isn't counted, so the button keeps its width whatever the number.
    return {look_.imageExtraLeadingInset + icon_->bounds().width() + look_.imageExtraTrailingInset, 44};
}

void RZBadgeBarButtonView::layoutSubviews()
{
    const QSizeF icon = icon_->bounds().size();
    // A frame isn't mirrored by itself, so from right to left the trailing inset is the one on the
    // left.
    const double left = isRightToLeft() ? look_.imageExtraTrailingInset : look_.imageExtraLeadingInset;
    icon_->setFrame({{left, (bounds().height() - icon.height()) / 2}, icon});
}

// It may have changed while the button's screen was covered.
void RZBadgeBarButtonView::didMoveToWindow()
{
    readingDirectionChanged();
    setNeedsLayout();
}

bool RZBadgeBarButtonView::pointInside(const QPointF &point, const UIEvent *) const
{
    double left = look_.touchExtraLeadingInset, right = look_.touchExtraTrailingInset;
    if (isRightToLeft())
        std::swap(left, right);
    // Negative insets enlarge the area. A trailing extra of 4 makes a button 36 wide reach from 0
    // to 40, or from -4 to 36 when it reads from right to left.
    return touchArea(inset(bounds(), {0, -left, 0, -right})).contains(point);
}

void RZBadgeBarButtonView::tintColorDidChange()
{
    icon_->setTextColor(tintColor());
}

void RZBadgeBarButtonView::stateChanged()
{
    icon_->setAlpha(isHighlighted() || !isEnabled() ? 0.4 : 1);
}

QString RZBadgeBarButtonView::defaultAccessibilityValue() const
{
    // Empty whenever the badge is invisible, so no zero is read out.
    return badge_->badgeValue() > 0 ? QString::number(badge_->badgeValue()) : QString();
}
