/*
 * Covers the end of a text with a gradient and keeps a chevron near its bottom edge. The gradient
 * is the view's own layer.
 */
#include "UI/Presentation/Overlays/RZReadMoreOverlayView.h"

#include "Platform/Layers/CAGradientLayer.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<CALayer> whiteFade()
{
    auto fade = std::make_shared<CAGradientLayer>();
    // Transparent white, not transparent black, keeps the middle of the fade from turning grey.
    fade->setColors({QColor(255, 255, 255, 0), QColor(Qt::white)});
    // The top 30% stays fully clear.
    fade->setStartPoint({0.5, 0.3});
    return fade;
}

RZReadMoreOverlayView::RZReadMoreOverlayView()
    : UIView({}, whiteFade()),
      arrowLabel_(labelWithCustomFont(resvanaFontWithSize(11), "ricon-downchevron-th", resvanaGrayColor01()))
{
    addSubview(arrowLabel_);
}

void RZReadMoreOverlayView::layoutSubviews()
{
    arrowLabel_->setCenter({bounds().width() / 2, bounds().height() - 15});
}
