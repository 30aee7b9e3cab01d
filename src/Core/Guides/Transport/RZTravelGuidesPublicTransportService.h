#pragma once

#include "Core/Guides/Transport/RZTransportStation.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>
#include <map>
#include <memory>

// The public transport around the places of a guide, kept for use offline. Main thread only.
class RZTravelGuidesPublicTransportService
{
public:
    static RZTravelGuidesPublicTransportService &sharedService();

    // Failures keep what is stored.
    void fetchTransportForUFI(qint64 ufi);
    // Null if the city's stations aren't stored.
    std::shared_ptr<const RZCityTransportMap> cityTransportMapForUFI(qint64 ufi);

    // The station nearest to a property, as the server sees it. The completion runs only with a station.
    void updateStationNearHotel(qint64 hotelID, std::function<void(const RZTransportStation &)> completion = {});
    std::optional<RZTransportStation> storedStationNearHotel(qint64 hotelID) const;

private:
    std::map<qint64, std::shared_ptr<const RZCityTransportMap>> maps_;
    std::map<qint64, RequestHandle> cityRequests_, hotelRequests_;
};
