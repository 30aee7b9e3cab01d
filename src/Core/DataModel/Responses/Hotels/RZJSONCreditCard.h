#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONCreditCard : RZJSONWrapper
{
    bool bookable = false;
    int creditcard_id = 0;
    bool cvc_required = false;
    qint64 hotel_id = 0;
    bool is_direct_payment = false;
    bool payable = false;

    const Fields &fields() const override;
};
