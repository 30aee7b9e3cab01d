/*
 * Shows a card's image beside its masked number and company card note, and composes one spoken
 * label from the same text.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCreditCardCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"
#include "UI/Payment/Controls/CompanyCardNote.h"

RZBookInstantlyCreditCardCell::RZBookInstantlyCreditCardCell()
    : creditCardNumberLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0))
{
    // If the text has to be cut, its end stays visible, where a card number is easiest to
    // recognise.
    creditCardNumberLabel_->setLineBreakMode(LineBreakMode::TruncatingHead);
    keepNaturalWidth(*imageView_);
    const auto row = rowOf({imageView_, creditCardNumberLabel_}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {margin, margin, margin, margin});
}

void RZBookInstantlyCreditCardCell::show(const CreditCard &card)
{
    imageView_->setImage(cardImage(card));
    AttributedString text(card.maskedNumber());
    text.append(companyCardNote(card));
    creditCardNumberLabel_->setAttributedText(text);
    QString number = text.string();
    // Requires a card with a type. Line breaks become list separators, so the parts are read as a
    // list.
    setAccessibilityLabel(card.type->string() + listSeparator() + number.replace(u'\n', listSeparator()));
}
