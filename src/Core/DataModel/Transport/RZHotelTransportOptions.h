#pragma once

#include "Core/DataModel/Transport/RZHotelTransportOption.h"

#include <memory>

// The ways to reach a reserved property.
class RZHotelTransportOptions
{
public:
    // Parses a reservation's "transport_info"; null if it names none.
    static std::shared_ptr<const RZHotelTransportOptions> fromDictionary(const QVariantMap &record);

    std::vector<RZHotelTransportOption> optionsFromAirport, optionsFromTrainStation, optionsByTaxi;

    enum class GroupKind { Airport, TrainStation, Taxi };
    struct Group
    {
        GroupKind kind;
        std::vector<RZHotelTransportOption> departurePoints;
    };
    // The groups that aren't empty, in the order of their kinds.
    std::vector<Group> availableTransportOptions() const;
};
