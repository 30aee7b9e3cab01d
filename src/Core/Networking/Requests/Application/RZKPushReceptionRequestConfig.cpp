#include "Core/Networking/Requests/Application/RZKPushReceptionRequestConfig.h"

const Fields &RZKPushReceptionRequestConfig::fields() const
{
    using Self = RZKPushReceptionRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("id", &Self::id),
        field("update_status", &Self::updateStatus),
    });
    return table;
}
