/*
 * Shows a deal as an icon with its name on a backing, or as a single pill image in the Tube style.
 * setDealType() drives everything: it picks the image, then updateDealLabelText() sets the text
 * and accessibility and requests a new layout. intrinsicContentSize() and layoutSubviews() share
 * the same padding and must be changed together, or the text no longer fits the width reserved for
 * it.
 */
#include "UI/Deals/DealDiscountView.h"

#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/Properties/RZDealsTubeIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double badgePadding = 12; // around the label

// Types that can't be shown get an empty image. Those that can, other than Flash and LastMinute,
// share the last icon, and so would a newly added type.
static UIImage iconForDealType(DealType type)
{
    if (!DealDiscountView::canShowDealOfType(type))
        return {};
    return UIImage::named(type == DealType::Flash            ? "icon_secret_deal"
                              : type == DealType::LastMinute ? "icon_late_deal"
                                                             : "icon_smart_deal");
}

std::shared_ptr<DealDiscountView> DealDiscountView::discountView(Style wanted)
{
    // The constructor takes its style as given, so the replacement reaches only badges made
    // through this function.
    return std::make_shared<DealDiscountView>(RZDealsTubeIcon::isEnabled() ? Style::Tube : wanted);
}

QSizeF DealDiscountView::sizeForDealBadge(DealType type)
{
    // Measures a temporary badge in the default style, or the pill if it is enabled, so the result
    // doesn't apply to tags.
    const auto badge = discountView();
    badge->setDealType(type);
    return badge->intrinsicContentSize();
}

DealDiscountView::DealDiscountView(Style style) : style_(style)
{
    background_->setBackgroundColor(resvanaNavyBlueColor05());
    background_->layer()->setCornerRadius(style == Style::Tag ? 3 : 2);
    label_->setFont(style == Style::Tag ? UIFont::boldSystemFont(12) : resvanaBoldSmallerLight());
    label_->setTextColor(resvanaNavyBlueColor());
    label_->setTextAlignment(TextAlignment::Center);
    label_->setMinimumScaleFactor(2.0 / 3);
    // The pill leaves its label out of the view, but the label still holds the deal's name, which
    // setDealType() compares and the accessibility label copies.
    if (style != Style::Tube) {
        addSubview(background_);
        addSubview(label_);
    }
    addSubview(icon_);
    setUserInteractionEnabled(false);
}

const Fields &DealDiscountView::fields() const
{
    static const Fields table =
        UIView::fields().with({property("dealType", &DealDiscountView::dealType, &DealDiscountView::setDealType)});
    return table;
}

void DealDiscountView::setDealType(DealType type)
{
    // After a language change the label still has the old name, so setting the same type again
    // must refresh the badge instead of returning early.
    const bool isInCurrentLanguage = label_->text() == Deal::labelForDealType(type);
    if (!change("dealType", dealType_, type) && isInCurrentLanguage)
        return;
    icon_->setImage(style_ == Style::Tube ? RZDealsTubeIcon(type).image() : iconForDealType(type));
    updateDealLabelText();
}

void DealDiscountView::updateDealLabelText()
{
    label_->setText(Deal::labelForDealType(dealType_));
    setAccessibilityLabel(label_->text());
    setIsAccessibilityElement(dealType_ != DealType::None);
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

QSizeF DealDiscountView::intrinsicContentSize() const
{
    if (dealType_ == DealType::None)
        return {0, 0};
    const QSizeF icon = icon_->image().size(), text = label_->intrinsicContentSize();
    if (style_ == Style::Tube)
        return icon;
    constexpr double widest = 220;
    // An icon of 20 and a text of 60.2 give 20 + 61 + 12 = 93. The default style then places the
    // label at 26, which leaves 6 points after it.
    const double width = icon.width() + std::ceil(text.width()) + badgePadding;
    return {style_ == Style::Default ? std::min(width, widest) : width,
            std::max(icon.height(), std::ceil(text.height()))};
}

void DealDiscountView::sizeToFitRetainingRightOrigin()
{
    if (style_ == Style::Tube)
        return;
    const double width = intrinsicContentSize().width();
    // A frame from 50 to 150 that shrinks to 60 starts at 90. If 120 are needed, the left edge
    // stays at 50 and the badge grows to the right.
    setFrame({std::max(frame().left(), frame().right() - width), frame().top(), width, frame().height()});
}

void DealDiscountView::layoutSubviews()
{
    const QSizeF icon = icon_->image().size();
    const double width = bounds().width(), height = bounds().height();
    const auto place = [this](UIView &view, const QRectF &frame) { view.setFrame(inReadingDirection(frame)); };
    place(*icon_, {QPointF(0, (height - icon.height()) / 2), icon});
    // The backing starts at the middle of the icon, which was added last and therefore covers its
    // edge.
    place(*background_, {icon.width() / 2, 0, width - icon.width() / 2, height});
    // The limit of 0 matters when the badge is narrower than its icon and padding, as when it has
    // no deal and no size.
    place(*label_, {icon.width() + gapAfterIcon(), 0, std::max(0.0, width - icon.width() - badgePadding), height});
}
