/*
 * Declares the base overlay of the full-screen gallery and the delegate that acts on its buttons.
 * Subclasses place their own content relative to the toolbar and may enlarge the lower gradient.
 */
#pragma once

#include "Gallery/RZGAuxiliaryView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/CAGradientLayer.h"

// The overlay neither closes nor pages by itself; it only reports the taps, and the counter
// changes when setPhotoNumber is called.
class RZFullScreenAuxiliaryViewDelegate
{
public:
    virtual ~RZFullScreenAuxiliaryViewDelegate() = default;
    virtual void auxiliaryViewTriggeredClose() = 0;
    virtual void auxiliaryViewTriggeredPreviousImage() = 0;
    virtual void auxiliaryViewTriggeredNextImage() = 0;
};

// The close button, the paging buttons and the counter of the full-screen gallery, over darkened edges.
class RZFullScreenAuxiliaryView : public RZGAuxiliaryView
{
public:
    explicit RZFullScreenAuxiliaryView(Weak<RZFullScreenAuxiliaryViewDelegate> delegate);

    // `number` starts at 1.
    void setPhotoNumber(int number, int total);
    // Extends the top gradient below the close button.
    void updateTopGradientHeightOffset(double offset);

    // The bars may have new frames after a layout pass, and the gradients don't follow them on
    // their own.
    void layoutSubviews() override { adjustOverlayGradients(); }

protected:
    UIView &toolbar() const { return *toolbar_; }
    // An override whose result changes outside a layout pass has to request one, or the gradient
    // keeps its old frame.
    virtual QRectF frameForBottomGradient() const { return toolbar_->frame(); }
    void adjustOverlayGradients();

private:
    void layOutTopbar();
    void layOutToolbar();

    const std::shared_ptr<UIView> topbar_ = std::make_shared<UIView>(), toolbar_ = std::make_shared<UIView>();
    const std::shared_ptr<UIButton> closeButton_, previousImageButton_, nextImageButton_;
    const std::shared_ptr<UILabel> counterLabel_ = std::make_shared<UILabel>();
    const std::shared_ptr<CAGradientLayer> topGradient_, bottomGradient_;
    double topGradientHeightOffset_ = 0;
};
