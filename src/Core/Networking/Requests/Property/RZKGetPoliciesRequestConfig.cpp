#include "Core/Networking/Requests/Property/RZKGetPoliciesRequestConfig.h"

RZKGetPoliciesRequestConfig::RZKGetPoliciesRequestConfig(const std::vector<qint64> &hotelIds) : hotelIds(hotelIds) {}

const Fields &RZKGetPoliciesRequestConfig::fields() const
{
    using Self = RZKGetPoliciesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_ids", &Self::hotelIds),
        field("app_supports_custom_policies", &Self::appSupportsCustomPolicies),
        field("city_ids", &Self::cityIds),
        field("countrycodes", &Self::countrycodes),
        field("departure_date", &Self::departureDate),
        field("departure_dates", &Self::departureDates),
        field("detail_level", &Self::detailLevel),
        field("fields", &Self::requiredFields),
        field("group_by_hotel", &Self::groupByHotel),
        field("include_hotel", &Self::includeHotel),
        field("include_internet", &Self::includeInternet),
        field("languagecodes", &Self::languagecodes),
        field("last_change", &Self::lastChange),
        field("policygroup_ids", &Self::policygroupIds),
        field("policygroup_type_ids", &Self::policygroupTypeIds),
        field("show_all_policies", &Self::showAllPolicies),
        field("show_hotel_id", &Self::showHotelId),
        field("specify_extrabeds", &Self::specifyExtrabeds),
        field("types", &Self::types),
    });
    return table;
}
