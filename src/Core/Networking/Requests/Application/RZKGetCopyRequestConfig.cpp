#include "Core/Networking/Requests/Application/RZKGetCopyRequestConfig.h"

const Fields &RZKGetCopyRequestConfig::fields() const
{
    using Self = RZKGetCopyRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("copy_tags", &Self::copyTags),
        field("languagecodes", &Self::languagecodes),
    });
    return table;
}
