#include "Core/Networking/Requests/Guides/RZKGetExplorerFxRatesRequestConfig.h"

const Fields &RZKGetExplorerFxRatesRequestConfig::fields() const
{
    using Self = RZKGetExplorerFxRatesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("language", &Self::language),
        field("booker_cc1", &Self::bookerCc1),
        field("hotel_cc1", &Self::hotelCc1),
    });
    return table;
}
