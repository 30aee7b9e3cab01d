#include "Core/Networking/Requests/Deals/RZKGetDealsRequestConfig.h"

RZKGetDealsRequestConfig::RZKGetDealsRequestConfig(QDate checkin, QDate checkout, const QString &continentAbbr,
                                                   qint64 ufi)
    : checkin(checkin), checkout(checkout), continentAbbr(continentAbbr), ufi(ufi)
{
}

const Fields &RZKGetDealsRequestConfig::fields() const
{
    using Self = RZKGetDealsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("checkin", &Self::checkin),
        field("checkout", &Self::checkout),
        field("continent_abbr", &Self::continentAbbr),
        field("ufi", &Self::ufi),
        field("currency_code", &Self::currencyCode),
        field("limit", &Self::limit),
    });
    return table;
}
