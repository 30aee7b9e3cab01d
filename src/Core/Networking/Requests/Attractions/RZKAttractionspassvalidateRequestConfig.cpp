#include "Core/Networking/Requests/Attractions/RZKAttractionspassvalidateRequestConfig.h"

RZKAttractionspassvalidateRequestConfig::RZKAttractionspassvalidateRequestConfig(const QString &group) : group(group) {}

const Fields &RZKAttractionspassvalidateRequestConfig::fields() const
{
    using Self = RZKAttractionspassvalidateRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("group", &Self::group),
        field("language", &Self::language),
    });
    return table;
}
