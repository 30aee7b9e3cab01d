#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QDateTime>
#include <QTimeZone>

#include <optional>
#include <vector>

// The cancellation fee during one time window, in the property's time zone. The last window of a schedule has no end.
struct RZRoomCancellationInfo
{
    CurrencyCode currencyCode;
    std::optional<double> fee;      // for one room
    std::optional<double> totalFee; // for all rooms of the offer that are held
    QDateTime from;
    QDateTime until;

    bool isUntilForever() const { return !until.isValid(); }

    // Parses the server's schedule, which gives time zones as abbreviations. The property's zone resolves ambiguous
    // ones and replaces unknown ones.
    static std::vector<RZRoomCancellationInfo> cancellationInfosFromArray(const QVariantList &windows,
                                                                          const QTimeZone &propertyZone);

    // Merges two schedules, adding the fees of overlapping windows.
    static std::vector<RZRoomCancellationInfo> merge(const std::vector<RZRoomCancellationInfo> &first,
                                                     const std::vector<RZRoomCancellationInfo> &second);

    // The total fee follows from the others.
    friend bool operator==(const RZRoomCancellationInfo &a, const RZRoomCancellationInfo &b)
    {
        return a.currencyCode == b.currencyCode && a.fee == b.fee && a.from == b.from && a.until == b.until;
    }
};
