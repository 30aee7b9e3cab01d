#include "Core/Networking/Requests/Application/RZKGetExperimentsRequestConfig.h"

const Fields &RZKGetExperimentsRequestConfig::fields() const
{
    using Self = RZKGetExperimentsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("experiments", &Self::experiments),
        field("is_copy", &Self::isCopy),
        field("last_copy_update", &Self::lastCopyUpdate),
        field("show_sid", &Self::showSid),
        field("show_srvtest", &Self::showSrvtest),
    });
    return table;
}
