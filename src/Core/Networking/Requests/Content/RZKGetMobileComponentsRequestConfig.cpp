#include "Core/Networking/Requests/Content/RZKGetMobileComponentsRequestConfig.h"

const Fields &RZKGetMobileComponentsRequestConfig::fields() const
{
    using Self = RZKGetMobileComponentsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("components", &Self::components),
        field("version", &Self::version),
        field("incremental", &Self::incremental),
        field("is_debug", &Self::isDebug),
        field("get_only_debug_components", &Self::getOnlyDebugComponents),
        field("use_dummy_cookie", &Self::useDummyCookie),
    });
    return table;
}
