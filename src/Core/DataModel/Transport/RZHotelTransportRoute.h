#pragma once

#include "Core/DataModel/Prices/Price.h"

#include <optional>

// The numbers are saved.
enum class RZHotelTransportType { Unknown, Taxi, Train, Tram, Bus, Shuttle, Walk, Metro };

// One way of travelling from a departure point to a property.
struct RZHotelTransportRoute
{
    RZHotelTransportType transportType = RZHotelTransportType::Unknown;
    QString title, text;
    std::optional<Price> price;
    qint64 departureIntervalMinutes = 0;
    qint64 durationMinutes = 0;

    // Parses a server record; nullopt if it is empty.
    static std::optional<RZHotelTransportRoute> fromDictionary(const QVariantMap &record);
    QVariantMap encodeToDictionary() const;
    static RZHotelTransportRoute decodeFromDictionary(const QVariantMap &saved);

    friend bool operator==(const RZHotelTransportRoute &, const RZHotelTransportRoute &) = default;
};
