#include "Core/Networking/Requests/Guides/RZKGetExplorerGuidesRequestConfig.h"

const Fields &RZKGetExplorerGuidesRequestConfig::fields() const
{
    using Self = RZKGetExplorerGuidesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("resolution", &Self::resolution),
        field("show_all", &Self::showAll),
        field("include_debug", &Self::includeDebug),
    });
    return table;
}
