#include "Core/Networking/Requests/Guides/RZKGetMyAvailableGuidesRequestConfig.h"

const Fields &RZKGetMyAvailableGuidesRequestConfig::fields() const
{
    using Self = RZKGetMyAvailableGuidesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("show_extended_hotel_info", &Self::showExtendedHotelInfo),
        field("show_only_ufi", &Self::showOnlyUfi),
        field("show_suburbs", &Self::showSuburbs),
    });
    return table;
}
