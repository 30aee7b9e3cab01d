#include "iPhoneUI/ViewControllers/Wishlists/RKCWishListSignInView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/RUILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

static std::shared_ptr<RUILabel> centeredText(RUILabelStyle style, const QString &text)
{
    const auto label = std::make_shared<RUILabel>(style);
    label->setText(text);
    label->setNumberOfLines(0);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

RKCWishListSignInView::RKCWishListSignInView(std::function<void()> signIn)
{
    const auto explanation =
        centeredText(RUILabelStyleBodySmall, translatedStringForTag("ios_wish_lists_quick_wish_list_explanation"));
    explanation->setOverrideTextColor(resvanaGrayColor());
    const auto details = centeredText(RUILabelStyleBody, translatedStringForTag("ios_wish_lists_sign_in_explanation"));
    const auto button = std::make_shared<RUIButton>();
    button->setTitle(translatedStringForTag("sign_in"));
    button->onTap(std::move(signIn));
    addFillingSubview(*this, columnOf({explanation, columnOf({details, button}, 12)}, 32), {12, 24, 24, 24});
}
