#pragma once

#include "Core/Networking/Requests/Guides/RZKGetDestinationReviewsRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerGuidesRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerWeatherDataRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetMyAvailableGuidesRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKMyTripSavePOIsRequestConfig.h"

// Builds the requests of the travel guides. A city is identified by its destination ID, the UFI.

RZKGetExplorerGuidesRequestConfig guidesListRequest(bool includeDebugGuides);
RZKGetMyAvailableGuidesRequestConfig availableGuidesRequest();
// The forecast starts today, in GMT.
RZKGetExplorerWeatherDataRequestConfig weatherRequest(qint64 ufi, int numberOfDays);
// In the application's language.
RZKGetDestinationReviewsRequestConfig placeTipsRequest(qint64 ufi, qint64 placeId, quint64 offset, int count);

struct TripPoint
{
    enum class Kind { Restaurant, District, Landmark, CitySecret };

    QString resvanaNumber; // of the reservation that unlocked the guide
    Kind kind;
    qint64 placeId;
};

// Send it with backend().send(), which reports a fault as an error.
// TODO(city guides): mark the places as synchronised only after a response without an error.
RZKMyTripSavePOIsRequestConfig savePlacesRequest(const std::vector<TripPoint> &places);
