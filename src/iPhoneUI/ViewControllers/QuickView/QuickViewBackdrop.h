#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

class UIImageView;

// Covers a screen with a blurred picture of itself, above which one of its views is lifted.
class QuickViewBackdrop : public UIView
{
public:
    // Fades in over the screen.
    static std::shared_ptr<QuickViewBackdrop> cover(UIView &screen, const UIView &lifted);
    QuickViewBackdrop(const UIView &screen, const UIView &lifted);

    const QRectF &liftedFrame() const { return liftedFrame_; }
    // The level is from 0 to 1. The picture shrinks by the share `zoom`.
    void updateBlur(double level, double zoom);
    // Leaves the blur at full size.
    void removeLiftedView();
    void fadeOut();

private:
    const UIImage screenImage_;
    const QRectF liftedFrame_;
    // The one behind fills the sides when the front one shrinks.
    const std::shared_ptr<UIImageView> backgroundBlurredImageView_, blurredImageView_;
    const std::shared_ptr<UIView> sourceView_;
};
