/*
 * Builds the invitation to sign in, in one of two layouts around the same explanation and button.
 * Above the lists it starts with a heading and ends with an "or" line that leads over to them;
 * below the lists a smaller text about the local list comes first. The layout is chosen once, in
 * the constructor, and a tap on the button goes straight to the owner's callback.
 */
#include "iPhoneUI/ViewControllers/Wishlists/RKCWishListSignInView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RUILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"

static std::shared_ptr<RUILabel> centeredText(RUILabelStyle style, const QString &text)
{
    const auto label = std::make_shared<RUILabel>(style);
    label->setText(text);
    // No line limit, so long translations wrap instead of being cut off.
    label->setNumberOfLines(0);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

static std::shared_ptr<UIView> heading()
{
    const auto heart = labelWithCustomFont(resvanaFontWithSize(36), "ricon-heart", resvanaGrayColor02());
    heart->setTextAlignment(TextAlignment::Center);
    const auto title =
        centeredText(RUILabelStyleBodyEmphasis, translatedStringForTag("ios_wish_lists_your_wish_lists"));
    title->setAccessibilityTraits(TraitHeader);
    return columnOf({heart, title}, 8);
}

// "or" between two lines.
static std::shared_ptr<UIView> separator()
{
    const auto label =
        styledLabel(translatedStringForTag("fb_connect_separator_or").toLower(), resvanaBody(), resvanaGrayColor());
    // Leaves the rest of the row to the lines, which have no text to give them a width.
    keepNaturalWidth(*label);
    const auto before = horizontalLine(resvanaGrayColor03()), after = horizontalLine(resvanaGrayColor03());
    const auto row = rowOf({before, label, after}, 12, UIStackViewAlignment::Center);
    // Keeps the word in the middle. In a row of 300 points with a label of 20 and two gaps of 12,
    // each line gets (300 - 20 - 24) / 2 = 128. Without it, the layout could give one line all the
    // space.
    activate({before->width() == after->width()});
    return row;
}

RKCWishListSignInView::RKCWishListSignInView(Style style, std::function<void()> signIn)
{
    const auto details = centeredText(RUILabelStyleBody, translatedStringForTag("ios_wish_lists_sign_in_explanation"));
    const auto button = std::make_shared<RUIButton>();
    showTranslation(*button, "sign_in");
    button->onTap(std::move(signIn));
    const auto invitation = columnOf({details, button}, 12);
    // This style is complete here; the code after the return is for BelowLists.
    if (style == Style::AboveLists) {
        addFillingSubview(*this, columnOf({heading(), invitation, separator()}, 16), {24, 24, 16, 24});
        return;
    }
    const auto explanation =
        centeredText(RUILabelStyleBodySmall, translatedStringForTag("ios_wish_lists_quick_wish_list_explanation"));
    explanation->setOverrideTextColor(resvanaGrayColor());
    addFillingSubview(*this, columnOf({explanation, invitation}, 32), {12, 24, 24, 24});
}
