#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Platform/Controls/UIImage.h"

// The logo of a card's type; a generic one for most types and for none.
UIImage cardImageForType(const CreditCardType *type);
inline UIImage cardImage(const CreditCard &card)
{
    return cardImageForType(card.type.get());
}

// The badge of the network that a number's first digits belong to.
UIImage imageForCreditCardNumber(const QString &number);
