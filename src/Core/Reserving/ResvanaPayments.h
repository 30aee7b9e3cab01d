#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"

// Which card types a reservation accepts. If the property takes the payment through us, the server's payment details
// decide in place of the property's card list. Main thread only.

bool isDirectPaymentDetailsAvailable(const Resvana &stay);
CreditCardTypes supportedCreditCardTypes(const Resvana &stay);
bool isPaymentMethodSupportedForCreditCardWithType(const Resvana &stay, const CreditCardType &type);
bool isCardAcceptedForResvana(const CreditCard &card, const Resvana &stay);

bool isCVCRequiredForCreditCardWithType(const Resvana &stay, const CreditCardType &type);
bool isCVCRequiredForCreditCard(const Resvana &stay, const CreditCard &card);
