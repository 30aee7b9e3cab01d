#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdateUSPFigures.h"

const Fields &RZJSONGetAppUpdateUSPFigures::fields() const
{
    using Self = RZJSONGetAppUpdateUSPFigures;
    static const Fields table = RZJSONWrapper::fields().with({
        field("usp_country_count", &Self::usp_country_count),
        field("usp_dest_count", &Self::usp_dest_count),
        field("usp_hotel_count", &Self::usp_hotel_count),
        field("usp_review_count", &Self::usp_review_count),
        field("usp_room_nights", &Self::usp_room_nights),
    });
    return table;
}
