/*
 * Picks a picture for a payment card, either from its known type or from the network detected in
 * its number. Each way has a generic picture of its own to fall back on.
 */
#include "UI/Images/CreditCardImages.h"

#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "Core/DataModel/Payments/CreditCardValidation.h"

UIImage cardImageForType(const CreditCardType *type)
{
    switch (type ? type->ID() : 0) {
    case CreditCardType::AmericanExpress: return UIImage::named("american_express");
    case CreditCardType::Visa: return UIImage::named("visa");
    case CreditCardType::Mastercard: return UIImage::named("mastercard");
    default: return UIImage::named("generic_card");
    }
}

UIImage imageForCreditCardNumber(const QString &number)
{
    const QString generic = "cc_generic";
    const auto network = detectedCardTypeForNumber(number);
    // The generic name serves both a number without a detected network and a network without an
    // image name.
    return UIImage::named(
        network ? AcceptedCreditCardsFormatting::imageNamesForCreditCardTypes().value(*network, generic) : generic);
}
