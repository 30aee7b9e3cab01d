#include "UI/Payment/Controls/CreditCardLogoAndNumberCellControl.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"
#include "UI/Payment/Controls/CompanyCardNote.h"

CreditCardLogoAndNumberCellControl::CreditCardLogoAndNumberCellControl()
    : checkmarkLabel_(labelWithCustomFont(resvanaFontWithSize(11), IconGlyph::check, resvanaBrightBlueColor())),
      numberLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor())), logoView_(std::make_shared<UIImageView>())
{
    checkmarkLabel_->setHidden(true);
    checkmarkLabel_->setAlpha(0);
    numberLabel_->setMinimumScaleFactor(0.7);
    numberLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh - 1,
                                                          UILayoutConstraintAxis::Horizontal);
    logoView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    activate({logoView_->width() == 45, logoView_->height() == 30});
    const auto row = rowOf({checkmarkLabel_, logoView_, numberLabel_}, margin, UIStackViewAlignment::Center);
    row->setUserInteractionEnabled(false);
    addCenteredPart(row, leastSpace);
    activate({row->leading() == leading() + margin, row->trailing() <= trailing() - margin});
}

void CreditCardLogoAndNumberCellControl::setCreditCard(std::shared_ptr<const CreditCard> card)
{
    card_ = std::move(card);
    showCard();
}

void CreditCardLogoAndNumberCellControl::setDisplayMoreInformation(bool displays)
{
    displayMoreInformation_ = displays;
    showCard();
}

void CreditCardLogoAndNumberCellControl::setCardNumberLabelTextAttributes(const TextAttributes &attributes)
{
    numberAttributes_ = attributes;
    showCard();
}

void CreditCardLogoAndNumberCellControl::setCardHolderLabelTextAttributes(const TextAttributes &attributes)
{
    holderAttributes_ = attributes;
    showCard();
}

void CreditCardLogoAndNumberCellControl::stateChanged()
{
    CardRowControl::stateChanged();
    // It keeps its space, so that the logos of a list are aligned.
    checkmarkLabel_->setAlpha(isSelected() ? 1 : 0);
}

unsigned CreditCardLogoAndNumberCellControl::defaultAccessibilityTraits() const
{
    return CardRowControl::defaultAccessibilityTraits() | (acceptsTouches() ? TraitButton : TraitNone);
}

void CreditCardLogoAndNumberCellControl::showCard()
{
    logoView_->setImage(card_ ? cardImage(*card_) : UIImage());
    // Only a single line shrinks to fit.
    numberLabel_->setNumberOfLines(displayMoreInformation_ || orEmpty(card_).businessCreditCard ? 0 : 1);
    AttributedString text = card_ ? cardText() : AttributedString();
    text.append(companyCardNote(orEmpty(card_)));
    numberLabel_->setAttributedText(text);
}

AttributedString CreditCardLogoAndNumberCellControl::cardText() const
{
    if (!displayMoreInformation_)
        return {card_->maskedNumber(), numberAttributes_};

    AttributedString text;
    if (!card_->cardholder.isEmpty())
        text.append({card_->cardholder + u'\n', holderAttributes_});
    const QString typeName = card_->type ? card_->type->string() : QString();
    text.append({typeName + " ****" + card_->maskedNumberLastDigits(), numberAttributes_});
    if (card_->expirationDate.isValid()) {
        const QString expiry =
            translatedStringForTag("ios_iphone_cc_expiry_date", card_->expireMonth(), card_->expireYear());
        text.append({u'\n' + expiry, numberAttributes_});
    }
    return text;
}
