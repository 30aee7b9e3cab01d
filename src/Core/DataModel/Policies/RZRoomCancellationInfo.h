#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QDateTime>
#include <QTimeZone>

#include <optional>
#include <vector>

// What cancelling a room costs from one moment until another. Both are in the property's time, and the last window of a
// schedule has no end.
struct RZRoomCancellationInfo
{
    CurrencyCode currencyCode;
    std::optional<double> fee;      // for one room
    std::optional<double> totalFee; // for all rooms of the offer that are held
    QDateTime from;
    QDateTime until;

    bool isUntilForever() const { return !until.isValid(); }

    // From the server. A time zone is known by its abbreviation there; the property's own decides what an ambiguous one
    // means, and stands in for an unknown one.
    static std::vector<RZRoomCancellationInfo> cancellationInfosFromArray(const QVariantList &windows,
                                                                          const QTimeZone &propertyZone);

    // Two schedules as one, whose windows cost what both cost then.
    static std::vector<RZRoomCancellationInfo> merge(const std::vector<RZRoomCancellationInfo> &first,
                                                     const std::vector<RZRoomCancellationInfo> &second);

    // The total fee follows from the others.
    friend bool operator==(const RZRoomCancellationInfo &a, const RZRoomCancellationInfo &b)
    {
        return a.currencyCode == b.currencyCode && a.fee == b.fee && a.from == b.from && a.until == b.until;
    }
};
