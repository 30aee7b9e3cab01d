#include "Core/DataModel/Responses/Attractions/RZJSONCreatedAttractionPass.h"

const Fields &RZJSONCreatedAttractionPass::fields() const
{
    using Self = RZJSONCreatedAttractionPass;
    static const Fields table = RZJSONWrapper::fields().with({
        field("data", &Self::data),
        field("display_message", &Self::display_message),
        field("success", &Self::success),
        field("system_message", &Self::system_message),
    });
    return table;
}
