#include "Core/Networking/Requests/ReservationChanges/RZKSpecialChangeRequest2RequestConfig.h"

RZKSpecialChangeRequest2RequestConfig::RZKSpecialChangeRequest2RequestConfig(quint64 bn, const QString &pincode,
                                                                             quint64 rresId)
    : bn(bn), pincode(pincode), rresId(rresId)
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKSpecialChangeRequest2RequestConfig::fields() const
{
    using Self = RZKSpecialChangeRequest2RequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("rres_id", &Self::rresId),
        field("request_type", &Self::requestType),
        field("breakfast", &Self::breakfast),
        field("lunch", &Self::lunch),
        field("dinner", &Self::dinner),
        field("extrabed_age", &Self::extrabedAge),
        field("bed", &Self::bed),
        field("parking_places", &Self::parkingPlaces),
        field("hour_in", &Self::hourIn),
        field("hour_out", &Self::hourOut),
        field("message", &Self::message),
        field("lumaro_freebie_type", &Self::lumaroFreebieType),
        field("currency_code", &Self::currencyCode),
        field("show_cico_info", &Self::showCicoInfo),
    });
    return table;
}
