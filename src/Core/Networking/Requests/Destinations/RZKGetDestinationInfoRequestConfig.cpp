#include "Core/Networking/Requests/Destinations/RZKGetDestinationInfoRequestConfig.h"

RZKGetDestinationInfoRequestConfig::RZKGetDestinationInfoRequestConfig(const QStringList &typeAndId)
    : typeAndId(typeAndId)
{
}

const Fields &RZKGetDestinationInfoRequestConfig::fields() const
{
    using Self = RZKGetDestinationInfoRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("type_and_id", &Self::typeAndId),
    });
    return table;
}
