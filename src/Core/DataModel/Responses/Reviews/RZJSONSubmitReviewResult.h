/*
 * Holds the reply to a submitted review.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

// Not used yet.
struct RZJSONSubmitReviewResult : RZJSONWrapper
{
    QString message;

    const Fields &fields() const override;
};
