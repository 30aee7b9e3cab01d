#include "iPhoneUI/ViewControllers/Reserving/Cards/UseThisCardFooter.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

std::shared_ptr<UIView> makeUseThisCardFooter(std::function<void()> action)
{
    const auto button = std::make_shared<RUIButton>(RUIButtonStylePrimary);
    showTranslation(*button, "use_this_card");
    button->onTap(std::move(action));
    auto footer = std::make_shared<UIView>(QRectF(0, 0, 320, 60));
    addConstrainedSubviews(*footer, {button});
    activate({button->centerX() == footer->centerX(), button->centerY() == footer->centerY(), button->width() >= 176});
    return footer;
}
