#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCreditCardCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"

RZBookInstantlyCreditCardCell::RZBookInstantlyCreditCardCell()
    : creditCardNumberLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor()))
{
    creditCardNumberLabel_->setLineBreakMode(LineBreakMode::TruncatingHead);
    keepNaturalWidth(*imageView_);
    const auto row = rowOf({imageView_, creditCardNumberLabel_}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {margin, margin, margin, margin});
}

void RZBookInstantlyCreditCardCell::show(const CreditCard &card)
{
    imageView_->setImage(cardImage(card));
    creditCardNumberLabel_->setText(card.maskedNumber());
    setAccessibilityLabel(card.type->string() + listSeparator() + card.maskedNumber());
}
