#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Payment/Controls/CardRowControl.h"

// A row with a card's logo and its masked number.
class CreditCardLogoAndNumberCellControl : public CardRowControl
{
public:
    CreditCardLogoAndNumberCellControl();

    const std::shared_ptr<const CreditCard> &creditCard() const { return card_; }
    void setCreditCard(std::shared_ptr<const CreditCard> card);
    void setShowsCheckmarkWhenSelected(bool shows) { checkmarkLabel_->setHidden(!shows); }
    // Shows the holder, the type with the last digits, and the expiry date, each on a line.
    void setDisplayMoreInformation(bool displays);
    void setCardNumberLabelTextAttributes(const TextAttributes &attributes);
    void setCardHolderLabelTextAttributes(const TextAttributes &attributes);

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override { return numberLabel_->text(); }
    unsigned defaultAccessibilityTraits() const override;

private:
    void showCard();
    AttributedString cardText() const;

    const std::shared_ptr<UILabel> checkmarkLabel_, numberLabel_;
    const std::shared_ptr<UIImageView> logoView_;
    std::shared_ptr<const CreditCard> card_;
    TextAttributes numberAttributes_, holderAttributes_;
    bool displayMoreInformation_ = false;
};
