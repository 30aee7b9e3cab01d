#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/Networking/Requests/Discovery/RZKDestinationOSRequestConfig.h"
#include "Core/Networking/ReservationCalls/ResvanaCredentials.h"

// Builds the requests for the services around a stay. Main thread only.

RZKDestinationOSRequestConfig destinationExtrasRequest(const ResvanaCredentials &resvana);

// Buys an attraction pass with a stored or a new card. The response is an RZJSONCreatedAttractionPass.
std::unique_ptr<RZKXMLRequestConfig> attractionPassRequest(const ResvanaCredentials &resvana, const CreditCard &card);
