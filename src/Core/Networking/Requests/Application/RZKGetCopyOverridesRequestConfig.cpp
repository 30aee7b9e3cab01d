#include "Core/Networking/Requests/Application/RZKGetCopyOverridesRequestConfig.h"

const Fields &RZKGetCopyOverridesRequestConfig::fields() const
{
    using Self = RZKGetCopyOverridesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("language", &Self::language),
        field("debug", &Self::debug),
        field("force_variant", &Self::forceVariant),
        field("modified_since", &Self::modifiedSince),
    });
    return table;
}
