/*
 * Lays out a bar in which a button and an instruction label share one place, with the inactive one
 * parked a full bar height outside the bounds. A single flag decides which is shown, and place()
 * derives the frames, the label's opacity and the accessibility state from it. Layout passes and
 * the animated switch both go through place(), so they agree on the result.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleActionsView.h"

#include "Core/Support/Identity/DeviceModel.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIVisualEffectView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double margin = 16;

RZSimpleActionsView::RZSimpleActionsView() : disabledLabel_(std::make_shared<UILabel>())
{
    // Hides whichever control is parked above or below the bar.
    setClipsToBounds(true);
    disabledLabel_->setTextAlignment(TextAlignment::Center);
    disabledLabel_->setMinimumScaleFactor(0.5);
    disabledLabel_->setFont(resvanaSubtitleLight());
    disabledLabel_->setTextColor(resvanaGrayColor());
    addSubview(disabledLabel_);
}

void RZSimpleActionsView::setDismissButton(const std::shared_ptr<UIButton> &button)
{
    // Added first, so the view hierarchy holds the button; the member is only a weak reference.
    addSubview(button);
    dismissButton_ = button;
    dismissButtonDisplay_ = true;
    setNeedsLayout();
}

void RZSimpleActionsView::setDismissButtonActive(bool active)
{
    // Animates only on a real change, so repeated calls with the same value do nothing.
    if (std::exchange(dismissButtonDisplay_, active) != active)
        UIView::animate({.duration = 0.2, .curve = CAMediaTimingFunction::easeOut()}, [this] { place(); });
}

void RZSimpleActionsView::setDisplayBlurBackground(bool display)
{
    if (std::exchange(displayBlurBackground_, display) == display)
        return;
    if (visualEffectView_)
        std::exchange(visualEffectView_, nullptr)->removeFromSuperview();
    // Returning here leaves the background colour as the caller set it.
    if (!display || !isBlurAvailable())
        return;
    visualEffectView_ = std::make_shared<UIVisualEffectView>(UIBlurEffectStyle::Light);
    visualEffectView_->setFrame(bounds());
    visualEffectView_->setAutoresizingMask(FlexibleSize);
    // Index 0 puts the blur behind the label and the button.
    insertSubview(visualEffectView_, 0);
    setBackgroundColor(Qt::transparent);
}

QSizeF RZSimpleActionsView::intrinsicContentSize() const
{
    constexpr double usualHeight = 76, titlePadding = 4;
    const double button = dismissButton_ ? dismissButton_->intrinsicContentSize().height() + 2 * titlePadding : 0;
    // A button 36 high needs 36 + 8 + 32 = 76, the usual height; one 40 high makes the bar 80.
    return {noIntrinsicMetric, std::max(usualHeight, std::ceil(button) + 2 * margin)};
}

void RZSimpleActionsView::layoutSubviews()
{
    place();
}

void RZSimpleActionsView::place()
{
    const double height = bounds().height();
    const QRectF middle = inset(bounds(), margin, margin);
    if (UIButton *const button = dismissButton_.get()) {
        // In a bar 76 high the middle starts at y = 16. A hidden button waits at 92 and a hidden
        // label at -60, so both slide up when the button becomes active.
        button->setFrame(dismissButtonDisplay_ ? middle : middle.translated(0, height));
        button->setAccessibilityElementsHidden(!dismissButtonDisplay_);
    }
    disabledLabel_->setFrame(dismissButtonDisplay_ ? middle.translated(0, -height) : middle);
    disabledLabel_->setAlpha(dismissButtonDisplay_ ? 0 : 1);
    disabledLabel_->setAccessibilityElementsHidden(dismissButtonDisplay_);
}
