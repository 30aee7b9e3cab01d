/*
 * Fills a table row in one of two ways, decided once by whether a card was passed. Both have a
 * disclosure indicator and the same font; the rest differs.
 */
#include "UI/ProfileFields/Fields/RZUserProfileCreditCardField.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"
#include "UI/ProfileFields/Cells/ProfileIcons.h"

RZUserProfileCreditCardField::RZUserProfileCreditCardField(std::shared_ptr<const CreditCard> card)
    : card_(std::move(card)), cell_(std::make_shared<RZUserProfileFieldCell>(UITableViewCellStyle::Subtitle))
{
    cell_->installDisclosureIndicator();
    cell_->textLabel()->setFont(resvanaSubtitle());
    if (!card_) {
        cell_->textLabel()->setNumberOfLines(0);
        cell_->imageView()->setImage(plusIcon());
        // The title is left to the caller here, whereas a stored card sets its own below.
        return;
    }
    // The last digits tell the cards apart.
    cell_->textLabel()->setLineBreakMode(LineBreakMode::TruncatingHead);
    cell_->detailTextLabel()->setText(card_->cardholder);
    cell_->imageView()->setImage(cardImage(*card_));
    // Gives the card's type in words beside the image; a card without a type has an empty value.
    cell_->setAccessibilityValue(card_->type ? card_->type->string() : QString());
    // A virtual call in a constructor runs this class's version, which needs cell_ to exist
    // already.
    setTitle(card_->maskedNumber());
}

void RZUserProfileCreditCardField::setTitle(const QString &title)
{
    RZUserProfileField::setTitle(title);
    cell_->textLabel()->setText(title);
}
