#pragma once

#include "Core/DataModel/References/CreditCardType.h"

// Texts and badge names for the card types that a property accepts.
class AcceptedCreditCardsFormatting
{
public:
    // By type ID. Types without a badge of their own are missing.
    static const QHash<qint64, QString> &imageNamesForCreditCardTypes();
    // "Visa, Mastercard", as plain text.
    static QString acceptedCreditCardsStringForCreditCardTypes(const CreditCardTypes &types);
};
