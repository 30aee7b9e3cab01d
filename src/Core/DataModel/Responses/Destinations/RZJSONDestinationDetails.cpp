#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"

const Fields &RZJSONDestinationDescription::fields() const
{
    using Self = RZJSONDestinationDescription;
    static const Fields table = RZJSONWrapper::fields().with({
        field("title", &Self::title),
        field("tagline", &Self::tagline),
        field("description", &Self::description),
    });
    return table;
}

const Fields &RZJSONDestinationWeather::fields() const
{
    using Self = RZJSONDestinationWeather;
    static const Fields table = RZJSONWrapper::fields().with({
        field("icon", &Self::icon),
        field("temp_c", &Self::temp_c),
    });
    return table;
}

const Fields &RZJSONDestinationWhenToVisitDataPoint::fields() const
{
    using Self = RZJSONDestinationWhenToVisitDataPoint;
    static const Fields table = RZJSONWrapper::fields().with({
        field("month_abbr", &Self::month_abbr),
        field("month_name", &Self::month_name),
        field("weather_description", &Self::weather_description),
        field("price", &Self::price),
        field("busy", &Self::busy),
        field("temp", &Self::temp),
        field("prec_month", &Self::prec_month),
        field("is_best_month", &Self::is_best_month),
    });
    return table;
}

const Fields &RZJSONDestinationReview::fields() const
{
    using Self = RZJSONDestinationReview;
    static const Fields table = RZJSONWrapper::fields().with({
        field("review_text", &Self::review_text),
        field("guest_name", &Self::guest_name),
        field("guest_country_name", &Self::guest_country_name),
        field("guest_avatar_url", &Self::guest_avatar_url),
    });
    return table;
}

const Fields &RZJSONDestinationAttraction::fields() const
{
    using Self = RZJSONDestinationAttraction;
    static const Fields table = RZJSONWrapper::fields().with({
        field("id", &Self::id),
        field("photos", &Self::photos),
        field("name", &Self::name),
        field("rating", &Self::rating),
        field("type_name", &Self::type_name),
        field("latitude", &Self::latitude),
        field("longitude", &Self::longitude),
        field("description", &Self::description),
        field("address", &Self::address),
        field("number_of_reviews", &Self::number_of_reviews),
        field("opening_hours", &Self::opening_hours),
        field("url", &Self::url),
    });
    return table;
}

const Fields &RZJSONDestinationDetails::fields() const
{
    using Self = RZJSONDestinationDetails;
    static const Fields table = RZJSONWrapper::fields().with({
        field("dest_info", &Self::dest_info),
        field("description", &Self::description),
        field("timezone", &Self::timezone),
        field("weather", &Self::weather),
        field("photo_main", &Self::photo_main),
        field("photo_night", &Self::photo_night),
        field("when_to_go", &Self::when_to_go),
        field("reviews", &Self::reviews),
        field("attractions", &Self::attractions),
    });
    return table;
}
