#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"

const Fields &RZJSONCreditCard::fields() const
{
    using Self = RZJSONCreditCard;
    static const Fields table = RZJSONWrapper::fields().with({
        field("bookable", &Self::bookable),
        field("creditcard_id", &Self::creditcard_id),
        field("cvc_required", &Self::cvc_required),
        field("hotel_id", &Self::hotel_id),
        field("is_direct_payment", &Self::is_direct_payment),
        field("payable", &Self::payable),
    });
    return table;
}
