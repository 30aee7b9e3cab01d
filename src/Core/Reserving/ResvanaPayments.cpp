/*
 * Works out which card types a stay accepts and when a CVC is needed. Both answers depend on
 * isDirectPaymentDetailsAvailable: if it holds, the payment methods in the details decide,
 * otherwise the hotel's own rules do. The checks for a type or a card all go through
 * supportedCreditCardTypes, so a change there also alters which stored cards are offered.
 */
#include "Core/Reserving/ResvanaPayments.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/Reserving/RZPaymentsTracking.h"

bool isDirectPaymentDetailsAvailable(const Resvana &stay)
{
    return stay.directPaymentDetails() && isRMPHotel(orEmpty(stay.hotel()));
}

CreditCardTypes supportedCreditCardTypes(const Resvana &stay)
{
    CreditCardTypes bookable = stay.hotel() ? ccTypesBookable(*stay.hotel()) : CreditCardTypes();
    if (!isDirectPaymentDetailsAvailable(stay)) {
        if (RZPaymentsTracking::directPaymentsOnlyWithNonRefundableRoomsExperimentEnabled())
            std::erase_if(bookable, [](const auto &type) { return type->isDirectPayment(); });
        return bookable;
    }

    // Keeps the order of the payment methods and drops those the hotel doesn't list: with bookable
    // types 1, 2, 3 and methods 3, 5, 1 the result is 3, 1.
    CreditCardTypes supported;
    for (const RZDirectPaymentMethod &method : stay.directPaymentDetails()->paymentMethods) {
        if (const auto type = std::ranges::find(bookable, method.creditCardId, &CreditCardType::ID);
            type != bookable.end())
            supported.push_back(*type);
    }
    return supported;
}

bool isPaymentMethodSupportedForCreditCardWithType(const Resvana &stay, const CreditCardType &type)
{
    return std::ranges::any_of(supportedCreditCardTypes(stay),
                               [&](const auto &supported) { return *supported == type; });
}

bool isCardAcceptedForResvana(const CreditCard &card, const Resvana &stay)
{
    // A card whose type is unknown is refused.
    return card.type && isPaymentMethodSupportedForCreditCardWithType(stay, *card.type);
}

bool isCVCRequiredForCreditCardWithType(const Resvana &stay, const CreditCardType &type)
{
    if (!isDirectPaymentDetailsAvailable(stay))
        return isCVCRequiredForCreditCardType(orEmpty(stay.hotel()), type);
    const auto &methods = stay.directPaymentDetails()->paymentMethods;
    const auto method = std::ranges::find(methods, type.ID(), &RZDirectPaymentMethod::creditCardId);
    // A type that isn't among the payment methods needs no CVC.
    return method != methods.end() && method->requiresCVC;
}

bool isCVCRequiredForCreditCard(const Resvana &stay, const CreditCard &card)
{
    return isCVCRequiredForCreditCardWithType(stay, *CreditCardType::creditCardTypeWithId(card.typeID()));
}
