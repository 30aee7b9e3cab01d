/*
 * Shows a title, a row of five squares and a message, and can bring the squares' content in or
 * collapse to no height. setImages() rebuilds the row and then applies imagesInvisible_, so new
 * squares take over the state of the former ones. Hiding works on the content of a square: the
 * square itself stays, in the view's background colour. Callers set the texts through the labels,
 * and the two static methods give the wording.
 */
#include "UI/Loyalty/Aspiring/RZAspiringLumaroView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Cutouts/RZLumaroImageView.h"
#include "UI/Loyalty/RZHorizontalDistributionView.h"
#include "UI/Presentation/Arrangement/RZContainerView.h"
#include "UI/ViewUtilities/ViewTree.h"

// The flag becomes an alpha of 1 or 0. Hidden content is also scaled to nothing, so that it grows
// when the change is animated.
static void showContent(const RZContainerView &square, bool isVisible)
{
    square.contentView()->setAlpha(isVisible);
    square.contentView()->setTransform(isVisible ? QTransform() : QTransform::fromScale(0, 0));
}

// expandedHeight_ refers to messageLabel_, which therefore has to be declared before it. Of the
// two height constraints, only expandedHeight_ starts out active.
RZAspiringLumaroView::RZAspiringLumaroView()
    : titleLabel_(centeredLabel({}, resvanaSubtitle(), resvanaNavyBlueColor())),
      messageLabel_(centeredLabel({}, resvanaBody(), resvanaNavyBlueColor())), imagesView_(std::make_shared<UIView>()),
      zeroHeightConstraint_(height() == 0), expandedHeight_(bottom() == messageLabel_->bottom() + 8)
{
    // When collapsed, the labels and squares keep their places beyond the view's edge and have to
    // be cut off.
    setClipsToBounds(true);
    addConstrainedSubviews(*this, {titleLabel_, imagesView_, messageLabel_});
    activate({
        titleLabel_->top() == top() + 16,
        titleLabel_->leading() == leading() + 16,
        titleLabel_->trailing() == trailing() - 16,
        imagesView_->top() == titleLabel_->bottom() + 8,
        imagesView_->leading() == leading() + 16,
        imagesView_->trailing() == trailing() - 16,
        messageLabel_->top() == imagesView_->bottom() + 16,
        messageLabel_->leading() == leading() + 8,
        messageLabel_->trailing() == trailing() - 8,
        expandedHeight_,
    });
    setImages({});
}

QString RZAspiringLumaroView::titleForNumberOfRemainingStays(int count)
{
    return pluralizedStringForTag("ios_lu_homescreen_line1", count);
}

QString RZAspiringLumaroView::messageForNumberOfRemainingStays(int count, const QString &day)
{
    return pluralizedStringForTag("ios_lu_homescreen_line2", count, day);
}

void RZAspiringLumaroView::setImages(const std::vector<UIImage> &images)
{
    constexpr double relativeSpacing = 3.0 / 55;
    images_ = images;
    squares_.clear();
    // With three images, squares 0 to 2 show photos, and 3 and 4 a marker. Images beyond the fifth
    // stay in images_ but aren't shown.
    for (size_t stay = 0; stay < staysForMembership; ++stay) {
        const auto picture = std::make_shared<RZLumaroImageView>();
        const bool isToGo = stay >= images.size();
        picture->setFoldLabelHidden(isToGo);
        if (isToGo) {
            const auto marker = labelWithCustomFont(resvanaFontWithSize(26), IconGlyph::mapPin, resvanaYellowColor());
            picture->imageView()->setContentMode(UIViewContentMode::Center);
            picture->imageView()->setImage(imageFromIcon(*marker));
        } else {
            picture->imageView()->setImage(images[stay]);
        }
        squares_.push_back(std::make_shared<RZContainerView>());
        squares_.back()->setContentView(picture);
        squares_.back()->setBackgroundColor(backgroundColor());
    }
    // Without this, the old squares would stay beneath the new row.
    removeAllSubviews(*imagesView_);
    addFillingSubview(*imagesView_,
                      std::make_shared<RZHorizontalDistributionView>(
                          std::vector<std::shared_ptr<UIView>>(squares_.begin(), squares_.end()), relativeSpacing));
    setImagesInvisible(imagesInvisible_);
}

void RZAspiringLumaroView::setImagesInvisible(bool invisible)
{
    imagesInvisible_ = invisible;
    for (const auto &square : squares_)
        showContent(*square, !invisible);
}

void RZAspiringLumaroView::animateImagesIn()
{
    setImagesInvisible(true);
    // The flag already says visible, so that a setImages() during the animation shows the new
    // squares at once instead of leaving them hidden.
    imagesInvisible_ = false;
    // Five squares take 0.17 s each and start at 0, 0.17, 0.34, 0.51 and 0.68 s, so the last ends
    // at 0.85 s.
    const double duration = 0.85 / double(squares_.size());
    double delay = 0;
    for (const auto &square : squares_) {
        UIView::animate({.duration = duration, .delay = delay, .springDamping = 0.7, .springVelocity = 1},
                        [&] { showContent(*square, true); });
        delay += duration;
    }
}

void RZAspiringLumaroView::setCollapsed(bool collapsed)
{
    if (collapsed == isCollapsed())
        return;
    // Never both at once: they contradict each other.
    (collapsed ? expandedHeight_ : zeroHeightConstraint_)->setActive(false);
    (collapsed ? zeroHeightConstraint_ : expandedHeight_)->setActive(true);
}

void RZAspiringLumaroView::setBackgroundColor(const QColor &color)
{
    UIView::setBackgroundColor(color);
    // Squares built later take the colour from the view, in setImages().
    for (const auto &square : squares_)
        square->setBackgroundColor(color);
}
