#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Maps/MapGeometry.h"

// Loads the available properties in a map region. Main thread only; destroying the call cancels it.
class HotelGeoCall
{
public:
    // Parse the entries with hotelsFrom_XMLHotelGeoCall().
    using Completion = std::function<void(const QVariantList &entries, const Error &error)>;
    // The domain of the error for a response without results.
    static constexpr const char *errorDomain = "HotelGeoCall";
    static constexpr const char *searchTag = "geocall";

    // Cancels a request that is still running.
    void xmlCallWithRegion(const MKCoordinateRegion &region, QDate startDate, QDate endDate, const RZGuestInfo &guests,
                           int limit, Completion completion);
    void cancel() { request_.cancel(); }

    TravelPurpose travelPurpose = TravelPurpose::NotGiven;

private:
    RequestHandle request_;
};
