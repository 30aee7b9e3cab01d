#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"

const Fields &RZJSONDestinationEndorsment::fields() const
{
    using Self = RZJSONDestinationEndorsment;
    static const Fields table = RZJSONWrapper::fields().with({
        field("count", &Self::count).required(),
        field("icon", &Self::icon).required(),
        field("name", &Self::name).required(),
        field("name_for", &Self::name_for).required(),
    });
    return table;
}

const Fields &RZJSONDestinationInfoAttribute::fields() const
{
    using Self = RZJSONDestinationInfoAttribute;
    static const Fields table = RZJSONWrapper::fields().with({
        field("icon", &Self::icon),
        field("text", &Self::text),
        field("value", &Self::value).required(),
    });
    return table;
}

const Fields &RZJSONDestinationInfo::fields() const
{
    using Self = RZJSONDestinationInfo;
    static const Fields table = RZJSONWrapper::fields().with({
        field("dest_info", &Self::dest_info).required(),
        field("endorsement_count", &Self::endorsement_count),
        field("endorsement_name", &Self::endorsement_name),
        field("endorsement_name_for", &Self::endorsement_name_for),
        field("main_endorsement_icon", &Self::main_endorsement_icon),
        field("is_in_user_favourites", &Self::is_in_user_favourites),
        field("location", &Self::location),
        field("other_top_endorsements", &Self::other_top_endorsements),
        field("sorting_fields", &Self::sorting_fields),
        field("url_image", &Self::url_image),
    });
    return table;
}

const Fields &RZJSONThemeSortDescriptor::fields() const
{
    using Self = RZJSONThemeSortDescriptor;
    static const Fields table = RZJSONWrapper::fields().with({
        field("name", &Self::name).required(),
        field("key", &Self::key).required(),
        field("description", &Self::description).required(),
    });
    return table;
}

const Fields &RZJSONThemeDetails::fields() const
{
    using Self = RZJSONThemeDetails;
    static const Fields table = RZJSONWrapper::fields().with({
        field("show_indices", &Self::show_indices),
        field("destinations", &Self::destinations).required(),
        field("sort", &Self::sort),
    });
    return table;
}
