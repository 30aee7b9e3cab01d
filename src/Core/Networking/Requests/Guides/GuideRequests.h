#pragma once

#include "Core/Networking/Requests/Guides/RZKGetDestinationReviewsRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerGuidesRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerWeatherDataRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKGetMyAvailableGuidesRequestConfig.h"

#include <QDate>

// Builds the requests of the travel guides. A city is identified by its destination ID, the UFI.

RZKGetExplorerGuidesRequestConfig guidesListRequest(bool includeDebugGuides);
RZKGetMyAvailableGuidesRequestConfig availableGuidesRequest();
RZKGetExplorerWeatherDataRequestConfig weatherRequest(qint64 ufi, QDate firstDay, int numberOfDays);
// In the application's language.
RZKGetDestinationReviewsRequestConfig placeTipsRequest(qint64 ufi, qint64 placeId, quint64 offset, int count);
