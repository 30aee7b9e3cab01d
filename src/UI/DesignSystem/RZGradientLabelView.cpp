/*
 * Shows centred, wrapping text over a vertical stack of two yellows. The constructor hands the
 * base class a gradient layer as its backing layer, and everything else relies on that choice.
 */
#include "UI/DesignSystem/RZGradientLabelView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGradientLabelView::RZGradientLabelView()
    : UIView({}, std::make_shared<CAGradientLayer>()), titleLabel_(std::make_shared<UILabel>())
{
    // The order of the list is the order of the gradient's stops: the lighter yellow first, then
    // the base yellow.
    gradientLayer().setColors({resvanaYellowColor02(), resvanaYellowColor()});
    titleLabel_->setTranslatesAutoresizingMaskIntoConstraints(false);
    // Zero means no limit, so long text wraps and, through the constraints below, makes the view
    // taller.
    titleLabel_->setNumberOfLines(0);
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setFont(resvanaBodySmall());
    addSubview(titleLabel_);

    constexpr double margin = 8;
    activate({
        titleLabel_->top() == top() + margin,
        titleLabel_->bottom() == bottom() - margin,
        titleLabel_->leading() == leading() + margin,
        titleLabel_->trailing() == trailing() - margin,
    });
}

CAGradientLayer &RZGradientLabelView::gradientLayer() const
{
    // The cast is unchecked. It holds because the constructor passes a CAGradientLayer to UIView;
    // another layer type there would make this undefined behaviour.
    return static_cast<CAGradientLayer &>(*layer());
}
