#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputBannerView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"

P2GMessageInputBannerView::P2GMessageInputBannerView()
    : iconLabel_(std::make_shared<UILabel>()), label_(std::make_shared<UILabel>())
{
    setBackgroundColor(resvanaGrayColor04());
    label_->setMinimumScaleFactor(0.8);
    iconLabel_->setIsAccessibilityElement(false);
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        iconLabel_->setContentHuggingPriority(UILayoutPriorityRequired, axis);
        iconLabel_->setContentCompressionResistancePriority(UILayoutPriorityRequired, axis);
    }
    addFillingSubview(*this, rowOf({iconLabel_, label_}, 4, UIStackViewAlignment::Center), {0, 8, 3, 8});
}

void P2GMessageInputBannerView::setAttributedBannerText(const AttributedString &text)
{
    label_->setAttributedText(text);
}

void P2GMessageInputBannerView::setAttributedIconChar(const AttributedString &icon)
{
    iconLabel_->setAttributedText(icon);
}
