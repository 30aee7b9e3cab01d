#include "Core/Networking/Requests/Attractions/RZKAttractionsGeneratePassWithStoredCCRequestConfig.h"

RZKAttractionsGeneratePassWithStoredCCRequestConfig::RZKAttractionsGeneratePassWithStoredCCRequestConfig(
    quint64 bn, quint64 ccId, const QString &pincode)
    : bn(bn), ccId(ccId), pincode(pincode)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKAttractionsGeneratePassWithStoredCCRequestConfig::fields() const
{
    using Self = RZKAttractionsGeneratePassWithStoredCCRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("cc_id", &Self::ccId).secret(),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
