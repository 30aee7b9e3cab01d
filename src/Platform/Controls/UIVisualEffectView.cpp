/*
 * Backs a view with a backdrop layer tinted to suit the style, and fills it with a content view
 * that resizes along with it.
 */
#include "Platform/Controls/UIVisualEffectView.h"

#include "Platform/Layers/CABackdropLayer.h"

static std::shared_ptr<CALayer> glass(UIBlurEffectStyle style)
{
    static const QColor overlayColors[] = {{248, 248, 248, 210}, {255, 255, 255, 110}, {20, 20, 20, 185}};
    auto layer = std::make_shared<CABackdropLayer>();
    // Indexed by the enum's value, so the colours must keep the order of UIBlurEffectStyle.
    layer->setOverlayColor(overlayColors[int(style)]);
    return layer;
}

UIVisualEffectView::UIVisualEffectView(UIBlurEffectStyle style)
    : UIView({}, glass(style)), contentView_(std::make_shared<UIView>())
{
    contentView_->setAutoresizingMask(FlexibleSize);
    addSubview(contentView_);
}
