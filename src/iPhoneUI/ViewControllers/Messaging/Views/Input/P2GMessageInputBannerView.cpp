/*
 * Builds a grey strip with a symbol and a translated text side by side. Everything happens in the
 * constructor, and no state is kept.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputBannerView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

P2GMessageInputBannerView::P2GMessageInputBannerView(const AttributedString &icon, TranslationTag text)
{
    setBackgroundColor(resvanaGrayColor04());
    const auto label = styledLabel(text, resvanaBodySmall(), resvanaGrayColor01());
    // A long translation shrinks to as little as 80% of its font size before it is cut off.
    label->setMinimumScaleFactor(0.8);
    const auto iconLabel = std::make_shared<UILabel>();
    iconLabel->setAttributedText(icon);
    iconLabel->setIsAccessibilityElement(false);
    // The symbol keeps its natural size in both directions, so that the text takes up spare width
    // and gives way when space is short.
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        iconLabel->setContentHuggingPriority(UILayoutPriorityRequired, axis);
        iconLabel->setContentCompressionResistancePriority(UILayoutPriorityRequired, axis);
    }
    addFillingSubview(*this, rowOf({iconLabel, label}, 4, UIStackViewAlignment::Center), {0, 8, 3, 8});
}
