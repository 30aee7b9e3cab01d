#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// What the sections for a stored and for a new card have in common.
class CardSection : public RZEditableDetailsDataSource
{
public:
    explicit CardSection(std::shared_ptr<Resvana> stay);

protected:
    // The reservation's card; an empty one if it has none.
    const CreditCard &card() const { return orEmpty(resvana()->creditCard); }
    bool isHolderNameRequired() const { return card().type && card().type->holderNameRequired(); }
    bool isCVCRequired() const;
    void actionCvcInfo(UIView &anchor);

private:
    // With a direct payment, the same response says which cards are accepted and whether they need a CVC.
    virtual void pricesDidArrive() = 0;

    Subscription priceChanges_;
};
