#include "Core/Networking/Requests/Guides/RZKGetExplorerGuidesForUfiRequestConfig.h"

RZKGetExplorerGuidesForUfiRequestConfig::RZKGetExplorerGuidesForUfiRequestConfig(qint64 ufi) : ufi(ufi) {}

const Fields &RZKGetExplorerGuidesForUfiRequestConfig::fields() const
{
    using Self = RZKGetExplorerGuidesForUfiRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("ufi", &Self::ufi),
        field("include_map_size", &Self::includeMapSize),
        field("show_only_ufi", &Self::showOnlyUfi),
        field("show_suburbs", &Self::showSuburbs),
    });
    return table;
}
