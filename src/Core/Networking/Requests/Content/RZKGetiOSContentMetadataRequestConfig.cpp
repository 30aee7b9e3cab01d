#include "Core/Networking/Requests/Content/RZKGetiOSContentMetadataRequestConfig.h"

RZKGetiOSContentMetadataRequestConfig::RZKGetiOSContentMetadataRequestConfig(qint64 destId, const QString &destType)
    : destId(destId), destType(destType)
{
}

const Fields &RZKGetiOSContentMetadataRequestConfig::fields() const
{
    using Self = RZKGetiOSContentMetadataRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("dest_id", &Self::destId),
        field("dest_type", &Self::destType),
    });
    return table;
}
