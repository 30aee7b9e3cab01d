/*
 * Puts a centred, wrapping label on a view whose own layer is the gradient, so the background
 * follows the view's size without a sublayer to resize.
 */
#include "UI/DesignSystem/Labels/RZGradientLabelView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGradientLabelView::RZGradientLabelView()
    : UIView({}, std::make_shared<CAGradientLayer>()), titleLabel_(std::make_shared<UILabel>())
{
    gradientLayer().setColors({resvanaYellowColor02(), resvanaYellowColor()});
    titleLabel_->setNumberOfLines(0);
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setFont(resvanaBodySmall());
    addFillingSubview(*this, titleLabel_, {8, 8, 8, 8});
}

CAGradientLayer &RZGradientLabelView::gradientLayer() const
{
    // The cast relies on the constructor, which passes a CAGradientLayer to the base class; the
    // two must change together.
    return static_cast<CAGradientLayer &>(*layer());
}
