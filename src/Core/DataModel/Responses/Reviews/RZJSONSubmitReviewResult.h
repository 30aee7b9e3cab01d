#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONSubmitReviewResult : RZJSONWrapper
{
    QString message;

    const Fields &fields() const override;
};
