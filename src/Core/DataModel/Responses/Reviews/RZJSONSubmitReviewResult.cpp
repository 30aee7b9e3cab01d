/*
 * Reads the message from a submission's reply; without one the text stays empty.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONSubmitReviewResult.h"

const Fields &RZJSONSubmitReviewResult::fields() const
{
    using Self = RZJSONSubmitReviewResult;
    static const Fields table = RZJSONWrapper::fields().with({
        field("message", &Self::message),
    });
    return table;
}
