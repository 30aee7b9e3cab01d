#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdateAuthTokenValidation.h"

const Fields &RZJSONGetAppUpdateAuthTokenValidation::fields() const
{
    using Self = RZJSONGetAppUpdateAuthTokenValidation;
    static const Fields table = RZJSONWrapper::fields().with({
        field("status", &Self::status),
        field("message", &Self::message),
        field("title", &Self::title),
    });
    return table;
}
