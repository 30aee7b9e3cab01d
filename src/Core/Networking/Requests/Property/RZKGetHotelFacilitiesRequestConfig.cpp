#include "Core/Networking/Requests/Property/RZKGetHotelFacilitiesRequestConfig.h"

const Fields &RZKGetHotelFacilitiesRequestConfig::fields() const
{
    using Self = RZKGetHotelFacilitiesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("fields", &Self::requiredFields),
        field("filter_facilities", &Self::filterFacilities),
        field("hotel_ids", &Self::hotelIds),
        field("include_common_room_facilities", &Self::includeCommonRoomFacilities),
        field("return_new_facility_types", &Self::returnNewFacilityTypes),
        field("use_new_code", &Self::useNewCode),
    });
    return table;
}
