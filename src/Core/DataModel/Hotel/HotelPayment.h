#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/References/CreditCardType.h"

// Which cards a property accepts, and whether it requires one.

bool isCreditCardRequiredForTonight(const Hotel &hotel);
// The reservation requires card details.
bool shouldBookWithCCDetails(const Hotel &hotel);
bool isCVCRequiredForCreditCardType(const Hotel &hotel, const CreditCardType &type);

CreditCardTypes ccTypesBookable(const Hotel &hotel);
CreditCardTypes payableCreditCards(const Hotel &hotel);
bool isCashOnly(const Hotel &hotel);
bool allBookableCreditCardsAreForDirectPaymentOnly(const Hotel &hotel);
// The property takes the payment through us.
bool isRMPHotel(const Hotel &hotel);
