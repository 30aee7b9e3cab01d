#pragma once

#include "Core/DataModel/Payments/CreditCard.h"

// The network that issues numbers with this prefix. It selects the length rule and the badge; the card's type is the
// user's choice.
std::optional<CreditCardType::Network> detectedCardTypeForNumber(const QString &number);

bool isCardNumberLengthValid(const CreditCard &card);
// Checks the length and the check digit.
bool isCardNumberValid(const CreditCard &card);
