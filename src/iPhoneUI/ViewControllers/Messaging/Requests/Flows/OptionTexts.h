/*
 * Collects the localized descriptions of request options in their given order, so an index picked
 * among the texts also fits the options.
 */
#pragma once

#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"

inline QStringList descriptionsOf(const std::vector<P2GRequestOption> &options)
{
    QStringList descriptions;
    for (const P2GRequestOption &option : options)
        descriptions << option.localizedDescription;
    return descriptions;
}
