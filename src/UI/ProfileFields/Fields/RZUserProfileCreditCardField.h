#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"

// The row of a stored card, or the row that adds one.
class RZUserProfileCreditCardField : public RZUserProfileField
{
public:
    enum class CCFieldType { Add, Stored };

    // Without a card, it is the row that adds one.
    explicit RZUserProfileCreditCardField(std::shared_ptr<const CreditCard> card = nullptr);

    CCFieldType ccFieldType() const { return card_ ? CCFieldType::Stored : CCFieldType::Add; }
    const std::shared_ptr<const CreditCard> &card() const { return card_; }
    std::shared_ptr<RZUserProfileFieldCell> fieldView() const override { return cell_; }
    void setTitle(const QString &title) override;

private:
    const std::shared_ptr<const CreditCard> card_;
    const std::shared_ptr<RZUserProfileFieldCell> cell_;
};
