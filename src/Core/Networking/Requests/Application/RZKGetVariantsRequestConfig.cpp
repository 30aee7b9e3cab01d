#include "Core/Networking/Requests/Application/RZKGetVariantsRequestConfig.h"

const Fields &RZKGetVariantsRequestConfig::fields() const
{
    using Self = RZKGetVariantsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("experiment_tags", &Self::experimentTags),
    });
    return table;
}
