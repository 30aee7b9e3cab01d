#pragma once

#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"

class RZCompletedResvana;

// Tells the server and, if it agrees, updates the record. Waits for earlier calls for the same reservation. The request
// has no owner, so guard the completion.
void markTravelPurpose(const std::shared_ptr<RZCompletedResvana> &resvana, TravelPurpose purpose,
                       ResvanaUpdateCompletion completion);
