/*
 * Puts a text and a disclosure sign in one row that fills the view, and presents them to
 * accessibility as a single button.
 */
#include "UI/DesignSystem/Properties/InfoTextButtonView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

InfoTextButtonView::InfoTextButtonView() : readLabel_(styledLabel(resvanaBodyBold(), resvanaBrightBlueColor(), 0))
{
    readLabel_->setTextAlignment(trailingAlignment(*this));
    const auto disclosure = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    // The button is only a sign: it takes no touches itself, and screen readers skip it because
    // the view already describes the whole row.
    disclosure->setUserInteractionEnabled(false);
    disclosure->setIsAccessibilityElement(false);
    keepNaturalWidth(*disclosure);
    addFillingSubview(*this, rowOf({readLabel_, disclosure}, 10, UIStackViewAlignment::Center));
}
