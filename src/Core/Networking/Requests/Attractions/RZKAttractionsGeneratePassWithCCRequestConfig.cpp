#include "Core/Networking/Requests/Attractions/RZKAttractionsGeneratePassWithCCRequestConfig.h"

RZKAttractionsGeneratePassWithCCRequestConfig::RZKAttractionsGeneratePassWithCCRequestConfig(
    quint64 bn, const QString &ccCardholder, const QString &ccCvc, const QString &ccExpiry, const QString &ccNumber,
    const QString &pincode)
    : bn(bn), ccCardholder(ccCardholder), ccNumber(ccNumber), ccExpiry(ccExpiry), ccCvc(ccCvc), pincode(pincode)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKAttractionsGeneratePassWithCCRequestConfig::fields() const
{
    using Self = RZKAttractionsGeneratePassWithCCRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("cc_cardholder", &Self::ccCardholder).secret(),
        field("cc_number", &Self::ccNumber).secret(),
        field("cc_expiry", &Self::ccExpiry).secret(),
        field("cc_cvc", &Self::ccCvc).secret(),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
