#include "Core/Networking/Requests/Property/RZKGetHotelDescriptionTranslationsRequestConfig.h"

const Fields &RZKGetHotelDescriptionTranslationsRequestConfig::fields() const
{
    using Self = RZKGetHotelDescriptionTranslationsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bb_business_description", &Self::bbBusinessDescription),
        field("fields", &Self::requiredFields),
        field("hotel_ids", &Self::hotelIds),
        field("include_description_extra_lines", &Self::includeDescriptionExtraLines),
        field("languagecodes", &Self::languagecodes),
        field("separate_extra_lines", &Self::separateExtraLines),
        field("supports_policies", &Self::supportsPolicies),
    });
    return table;
}
