#include "Core/Networking/Requests/Content/RZKDecodeUniversalLinkRequestConfig.h"

RZKDecodeUniversalLinkRequestConfig::RZKDecodeUniversalLinkRequestConfig(const QString &url) : url(url) {}

const Fields &RZKDecodeUniversalLinkRequestConfig::fields() const
{
    using Self = RZKDecodeUniversalLinkRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("url", &Self::url),
    });
    return table;
}
