/*
 * Draws a blurred still picture of a screen with a copy of one view on top. Everything is captured
 * once in the constructor, and updateBlur() then derives each state from that capture.
 * removeLiftedView() reduces it to the plain blur, and fadeOut() takes it off the screen.
 */
#include "iPhoneUI/ViewControllers/QuickView/QuickViewBackdrop.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/ImageEffects.h"

std::shared_ptr<QuickViewBackdrop> QuickViewBackdrop::cover(UIView &screen, const UIView &lifted)
{
    // The picture is taken here, before the backdrop is added, so the backdrop doesn't appear in
    // it.
    auto backdrop = std::make_shared<QuickViewBackdrop>(screen, lifted);
    backdrop->setAlpha(0);
    screen.addSubview(backdrop);
    UIView::animate(0.2, [&] { backdrop->setAlpha(1); });
    return backdrop;
}

// One pixel for each point is enough for a blur.
QuickViewBackdrop::QuickViewBackdrop(const UIView &screen, const UIView &lifted)
    : UIView(screen.bounds()), screenImage_(screen.picture(1)),
      liftedFrame_(lifted.convertRectTo(lifted.bounds(), &screen)),
      backgroundBlurredImageView_(std::make_shared<UIImageView>()), blurredImageView_(std::make_shared<UIImageView>()),
      sourceView_(lifted.snapshotView())
{
    setBackgroundColor(Qt::black);
    backgroundBlurredImageView_->setFrame(bounds());
    blurredImageView_->setFrame(bounds());
    sourceView_->setFrame(liftedFrame_);
    // The order of adding sets the stacking: back picture, front picture, lifted copy.
    addSubview(backgroundBlurredImageView_);
    addSubview(blurredImageView_);
    addSubview(sourceView_);
}

void QuickViewBackdrop::updateBlur(double level, double zoom)
{
    // Blurring starts from the untouched capture, so repeated calls don't add up. Level 0.5 gives
    // a radius of 4.
    const UIImage blurred = applyBlur(screenImage_, 8 * level, colorWithHexColor(0, 0.3f), 1);
    backgroundBlurredImageView_->setImage(blurred);
    // Only the height shrinks here. At a zoom of 0.1 both pictures are 90% high, but this one
    // keeps the full width behind the narrower front one.
    backgroundBlurredImageView_->setTransform(QTransform::fromScale(1, 1 - zoom));
    blurredImageView_->setImage(blurred);
    blurredImageView_->setTransform(QTransform::fromScale(1 - zoom, 1 - zoom));
    sourceView_->setTransform(QTransform::fromScale(1 + level / 50, 1 + level / 50));
}

void QuickViewBackdrop::removeLiftedView()
{
    // At full size the front picture covers the back one, which can then go.
    blurredImageView_->setTransform({});
    backgroundBlurredImageView_->removeFromSuperview();
    sourceView_->removeFromSuperview();
}

void QuickViewBackdrop::fadeOut()
{
    // Touches go through to the screen as soon as the fade begins.
    setUserInteractionEnabled(false);
    UIView::animate(0.1, [this] { setAlpha(0); }, guarded(this, [this](bool) { removeFromSuperview(); }));
}
