/*
 * Builds the controls over a full-screen photo, forwards their taps to a weakly held delegate and
 * darkens the edges behind them. Constraints place the two bars, but the gradients are bare layers
 * whose frames have to be set by hand. adjustOverlayGradients does that from the bars' frames, on
 * each layout pass and whenever the top offset changes. Subclasses reshape the lower gradient
 * through frameForBottomGradient.
 */
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullScreenAuxiliaryView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double overlayIconSize = 24;

static std::shared_ptr<UIButton> pagingButton(const QString &glyph, const QString &name)
{
    const auto button = buttonWithCustomFont(resvanaFontWithSize(overlayIconSize), glyph, Qt::white);
    // The title is an icon glyph, which can't be read aloud, so the button needs a spoken name.
    button->setAccessibilityLabel(name);
    return button;
}

// Darkest at the given edge: 0 is the top, 1 the bottom.
static std::shared_ptr<CAGradientLayer> edgeGradient(double edge)
{
    const auto gradient = std::make_shared<CAGradientLayer>();
    gradient->setColors({QColor(0, 0, 0, 128), QColor(0, 0, 0, 64), QColor(0, 0, 0, 0)});
    // The opacity falls from a half to a quarter over the first 65% of the length and to nothing
    // over the rest, so the shade stays strong near the edge.
    gradient->setLocations({0, 0.65, 1});
    gradient->setStartPoint({0.5, edge});
    // Mirrors the start: edge 0 runs from y = 0 to 1, edge 1 from y = 1 to 0.
    gradient->setEndPoint({0.5, 1 - edge});
    return gradient;
}

static void moveGradient(CAGradientLayer &gradient, const QRectF &frame)
{
    // Layout passes are frequent, and an unchanged frame needs no new animation.
    if (gradient.frame() == frame)
        return;
    // The first real frame is set without animation, or the gradient would be seen growing out of
    // nothing.
    UIView::animate({.duration = gradient.frame().isEmpty() ? 0 : 0.1, .curve = CAMediaTimingFunction::linear()},
                    [&] { gradient.setFrame(frame); });
}

RZFullScreenAuxiliaryView::RZFullScreenAuxiliaryView(Weak<RZFullScreenAuxiliaryViewDelegate> delegate)
    : closeButton_(closeButton(resvanaFontWithSize(overlayIconSize), Qt::white)),
      previousImageButton_(pagingButton("ricon-leftchevron", translatedStringForTag("previous"))),
      nextImageButton_(pagingButton("ricon-rightchevron", translatedStringForTag("next"))),
      topGradient_(edgeGradient(0)), bottomGradient_(edgeGradient(1))
{
    // The outer lambda borrows the constructor's parameter, but the handler it returns copies the
    // weak reference, so it can outlive the constructor. A tap after the delegate is gone does
    // nothing.
    const auto sending = [&delegate](void (RZFullScreenAuxiliaryViewDelegate::*action)()) {
        return [delegate, action] {
            if (delegate)
                (delegate.get()->*action)();
        };
    };
    closeButton_->onTap(sending(&RZFullScreenAuxiliaryViewDelegate::auxiliaryViewTriggeredClose));
    previousImageButton_->onTap(sending(&RZFullScreenAuxiliaryViewDelegate::auxiliaryViewTriggeredPreviousImage));
    nextImageButton_->onTap(sending(&RZFullScreenAuxiliaryViewDelegate::auxiliaryViewTriggeredNextImage));
    counterLabel_->setTextColor(Qt::white);

    // The layers go in before the bars, so that they lie beneath the controls.
    layer()->addSublayer(topGradient_);
    layer()->addSublayer(bottomGradient_);
    addConstrainedSubviews(*this, {topbar_, toolbar_});
    layOutTopbar();
    layOutToolbar();
}

void RZFullScreenAuxiliaryView::layOutTopbar()
{
    addConstrainedSubviews(*topbar_, {closeButton_});
    activate({
        topbar_->top() == top(),
        topbar_->left() == left(),
        topbar_->right() == right(),
        topbar_->height() == 64,
        closeButton_->leading() == topbar_->leading() + 8,
        closeButton_->top() == topbar_->top() + 8,
        closeButton_->width() == 40,
        closeButton_->height() == 40,
    });
}

// The pager isn't mirrored in right-to-left languages, so neither are its buttons.
void RZFullScreenAuxiliaryView::layOutToolbar()
{
    addConstrainedSubviews(*toolbar_, {previousImageButton_, counterLabel_, nextImageButton_});
    activate({
        toolbar_->bottom() == bottom(),
        toolbar_->left() == left(),
        toolbar_->right() == right(),
        toolbar_->height() == 44,
        counterLabel_->centerX() == toolbar_->centerX(),
        counterLabel_->centerY() == toolbar_->centerY(),
        previousImageButton_->centerX() == toolbar_->centerX() - 90,
        nextImageButton_->centerX() == toolbar_->centerX() + 90,
    });
    // With centers 90 points from the middle and a width of 120, each button covers 30 to 150
    // points from it. That leaves 60 points in between for the counter.
    for (const auto &button : {previousImageButton_, nextImageButton_})
        activate({button->centerY() == toolbar_->centerY(), button->width() == 120, button->height() == 44});
}

void RZFullScreenAuxiliaryView::setPhotoNumber(int number, int total)
{
    // Keeps "3 / 12" in this order in right-to-left languages. It is the first character of the
    // text, and sliced(1) drops it from what is read aloud.
    constexpr QChar leftToRightMark(0x200E);
    const QString counter = leftToRightMark + QStringLiteral("%1 / %2").arg(number).arg(total);
    if (counter == counterLabel_->text())
        return;
    counterLabel_->setText(counter);
    counterLabel_->setAccessibilityLabel(counter.sliced(1));
    for (const auto &button : {previousImageButton_, nextImageButton_})
        button->setAccessibilityValue(counter.sliced(1));
    // At either end the button is only dimmed, not disabled: at 1 of 5 a tap on "previous" still
    // reaches the delegate.
    previousImageButton_->setAlpha(number > 1 ? 1 : 0.5);
    nextImageButton_->setAlpha(number < total ? 1 : 0.5);
}

void RZFullScreenAuxiliaryView::updateTopGradientHeightOffset(double offset)
{
    topGradientHeightOffset_ = offset;
    adjustOverlayGradients();
}

void RZFullScreenAuxiliaryView::adjustOverlayGradients()
{
    // Only the lower edge moves: a bar of 64 points with an offset of 30 gives a gradient 94
    // points high.
    moveGradient(*topGradient_, topbar_->frame().adjusted(0, 0, 0, topGradientHeightOffset_));
    moveGradient(*bottomGradient_, frameForBottomGradient());
}
