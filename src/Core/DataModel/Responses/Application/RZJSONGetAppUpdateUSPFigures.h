#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONGetAppUpdateUSPFigures : RZJSONWrapper
{
    int usp_country_count = 0;
    int usp_dest_count = 0;
    int usp_hotel_count = 0;
    int usp_review_count = 0;
    int usp_room_nights = 0;

    const Fields &fields() const override;
};
