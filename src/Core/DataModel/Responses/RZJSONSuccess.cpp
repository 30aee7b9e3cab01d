/*
 * Parses a bare success flag, and rejects a response that lacks one.
 */
#include "Core/DataModel/Responses/RZJSONSuccess.h"

const Fields &RZJSONSuccess::fields() const
{
    using Self = RZJSONSuccess;
    static const Fields table = RZJSONWrapper::fields().with({
        field("success", &Self::success).required(),
    });
    return table;
}
