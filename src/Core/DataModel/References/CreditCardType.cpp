#include "Core/DataModel/References/CreditCardType.h"

#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"

std::shared_ptr<const CreditCardType> CreditCardType::creditCardWithJSON(const RZJSONCreditCard &card)
{
    const auto known = CreditCardTypesCache::instance().forID(card.creditcard_id);
    if (!known)
        return nullptr;
    const auto taken = std::make_shared<CreditCardType>(*known);
    taken->isBookable_ = card.bookable;
    taken->isPayable_ = card.payable;
    taken->isDirectPayment_ = card.is_direct_payment;
    return taken;
}
