#include "Core/Networking/Requests/Attractions/RZKAttractionspasschargeRequestConfig.h"

RZKAttractionspasschargeRequestConfig::RZKAttractionspasschargeRequestConfig(const CurrencyCode &currency,
                                                                             const QString &group,
                                                                             const QString &scanUid,
                                                                             const QString &signature, float totalPrice)
    : currency(currency), group(group), scanUid(scanUid), signature(signature), totalPrice(totalPrice)
{
}

const Fields &RZKAttractionspasschargeRequestConfig::fields() const
{
    using Self = RZKAttractionspasschargeRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("currency", &Self::currency),
        field("group", &Self::group),
        field("scan_uid", &Self::scanUid),
        field("signature", &Self::signature).secret(),
        field("total_price", &Self::totalPrice),
    });
    return table;
}
