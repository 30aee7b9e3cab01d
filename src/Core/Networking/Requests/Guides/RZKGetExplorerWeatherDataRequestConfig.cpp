#include "Core/Networking/Requests/Guides/RZKGetExplorerWeatherDataRequestConfig.h"

RZKGetExplorerWeatherDataRequestConfig::RZKGetExplorerWeatherDataRequestConfig(qint64 ufi) : ufi(ufi) {}

const Fields &RZKGetExplorerWeatherDataRequestConfig::fields() const
{
    using Self = RZKGetExplorerWeatherDataRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("ufi", &Self::ufi),
        field("dates", &Self::dates),
        field("checkin", &Self::checkin),
        field("checkout", &Self::checkout),
        field("include_min_max_temperature", &Self::includeMinMaxTemperature),
    });
    return table;
}
