#include "Core/Networking/Requests/Reviews/RZKNPSRequestConfig.h"

RZKNPSRequestConfig::RZKNPSRequestConfig(quint64 bn, const QString &pincode) : bn(bn), pincode(pincode) {}

const Fields &RZKNPSRequestConfig::fields() const
{
    using Self = RZKNPSRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("free_text", &Self::freeText),
        field("nps", &Self::nps),
    });
    return table;
}
