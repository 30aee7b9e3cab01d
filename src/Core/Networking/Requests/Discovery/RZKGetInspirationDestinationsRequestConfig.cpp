#include "Core/Networking/Requests/Discovery/RZKGetInspirationDestinationsRequestConfig.h"

RZKGetInspirationDestinationsRequestConfig::RZKGetInspirationDestinationsRequestConfig(const QString &id) : id(id) {}

const Fields &RZKGetInspirationDestinationsRequestConfig::fields() const
{
    using Self = RZKGetInspirationDestinationsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("id", &Self::id),
        field("output_format_version", &Self::outputFormatVersion),
        field("mark_user_favourites", &Self::markUserFavourites),
    });
    return table;
}
