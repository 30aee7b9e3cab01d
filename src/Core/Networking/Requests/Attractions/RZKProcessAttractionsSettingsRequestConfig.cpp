#include "Core/Networking/Requests/Attractions/RZKProcessAttractionsSettingsRequestConfig.h"

RZKProcessAttractionsSettingsRequestConfig::RZKProcessAttractionsSettingsRequestConfig(quint64 bn,
                                                                                       const QString &pincode)
    : bn(bn), pincode(pincode)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKProcessAttractionsSettingsRequestConfig::fields() const
{
    using Self = RZKProcessAttractionsSettingsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("cc_id", &Self::ccId).secret(),
        field("cc_cardholder", &Self::ccCardholder).secret(),
        field("cc_number", &Self::ccNumber).secret(),
        field("cc_expiry", &Self::ccExpiry).secret(),
        field("cc_cvc", &Self::ccCvc).secret(),
    });
    return table;
}
