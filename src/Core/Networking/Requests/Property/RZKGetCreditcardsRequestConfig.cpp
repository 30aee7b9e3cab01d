#include "Core/Networking/Requests/Property/RZKGetCreditcardsRequestConfig.h"

const Fields &RZKGetCreditcardsRequestConfig::fields() const
{
    using Self = RZKGetCreditcardsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_ids", &Self::hotelIds),
        field("include_cvc_required", &Self::includeCvcRequired),
        field("use_direct_payment", &Self::useDirectPayment),
    });
    return table;
}
