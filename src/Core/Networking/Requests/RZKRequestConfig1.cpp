#include "Core/Networking/Requests/RZKRequestConfig1.h"

const Fields &RZKRequestConfig1::fields() const
{
    using Self = RZKRequestConfig1;
    static const Fields table = RZKCommonRequestConfig::fields().with({
        field("device_token", &Self::deviceToken),
        field("force_mobile", &Self::forceMobile),
        field("ip_context", &Self::ipContext),
        field("user_id", &Self::userId),
    });
    return table;
}
