#pragma once

#include "Core/DataModel/Transport/RZHotelTransportOption.h"

#include <memory>

// The ways to reach a reserved property.
class RZHotelTransportOptions
{
public:
    // Parses a reservation's "transport_info"; null if it is empty.
    static std::shared_ptr<const RZHotelTransportOptions> fromDictionary(const QVariantMap &record);

    std::vector<RZHotelTransportOption> optionsFromAirport, optionsFromTrainStation, optionsByTaxi;
};
