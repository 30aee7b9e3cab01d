#include "Core/Networking/Requests/Application/RZKSkrellRequestConfig.h"

const Fields &RZKSkrellRequestConfig::fields() const
{
    using Self = RZKSkrellRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("data", &Self::data),
        field("message", &Self::message),
        field("timestamp", &Self::timestamp),
        field("type", &Self::type),
    });
    return table;
}
