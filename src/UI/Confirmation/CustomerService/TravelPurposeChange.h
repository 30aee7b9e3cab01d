#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"

class RZCompletedResvana;

// Like markTravelPurpose(), but also reports a failure to the user, even if the screen was left meanwhile. Guard the
// completion.
void markTravelPurposeWithAlert(const std::shared_ptr<RZCompletedResvana> &resvana, TravelPurpose purpose,
                                ResvanaUpdateCompletion completion);
