#include "Core/DataModel/Responses/Attractions/RZJSONAttractionPassInfo.h"

const Fields &RZJSONAttractionPassCode::fields() const
{
    using Self = RZJSONAttractionPassCode;
    static const Fields table = RZJSONWrapper::fields().with({
        field("pass_code", &Self::pass_code),
        field("pass_type", &Self::pass_type),
    });
    return table;
}

const Fields &RZJSONAttractionPassInfoDetails::fields() const
{
    using Self = RZJSONAttractionPassInfoDetails;
    static const Fields table = RZJSONWrapper::fields().with({
        field("card_type", &Self::card_type),
        field("last_4", &Self::last_4),
        field("pass_codes", &Self::pass_codes),
        field("start_epoch", &Self::start_epoch),
        field("end_epoch", &Self::end_epoch),
    });
    return table;
}

const Fields &RZJSONAttractionPassInfo::fields() const
{
    using Self = RZJSONAttractionPassInfo;
    static const Fields table = RZJSONWrapper::fields().with({
        field("allow_pass_creation", &Self::allow_pass_creation),
        field("pass_info", &Self::pass_info),
    });
    return table;
}
