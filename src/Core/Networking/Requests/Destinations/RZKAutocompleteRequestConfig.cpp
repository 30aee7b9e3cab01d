#include "Core/Networking/Requests/Destinations/RZKAutocompleteRequestConfig.h"

const Fields &RZKAutocompleteRequestConfig::fields() const
{
    using Self = RZKAutocompleteRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("text", &Self::text),
        field("show_endorsements", &Self::showEndorsements),
        field("show_if_popular", &Self::showIfPopular),
        field("timezones", &Self::timezones),
        field("type", &Self::type),
        field("version", &Self::version),
        field("weather", &Self::weather),
    });
    return table;
}
