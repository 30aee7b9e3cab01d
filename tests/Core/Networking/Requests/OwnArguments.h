#pragma once

#include "Core/Networking/Requests/RZKCommonRequestConfig.h"
#include "Kernio/RZKURLEncode.h"
#include "Support/Printing.h"

// A request's arguments as they are sent, without the common ones: "hotel_ids=7,8 rows=1".
inline QString ownArguments(const RZKCommonRequestConfig &request)
{
    QVariantMap arguments = request.requisites();
    for (const Field &common : request.RZKCommonRequestConfig::fields().all())
        arguments.remove(common.key);
    QStringList pairs;
    for (const auto &[name, value] : arguments.asKeyValueRange())
        pairs += name + u'=' + stringRepresentation(value);
    return pairs.join(u' ');
}
