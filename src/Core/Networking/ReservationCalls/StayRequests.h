#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/Networking/Requests/Discovery/RZKDestinationOSRequestConfig.h"
#include "Core/Networking/Requests/Messaging/RZKSendRequestRequestConfig.h"
#include "Core/Networking/ReservationCalls/ResvanaCredentials.h"

#include <QUuid>

// Builds the requests for the services around a stay. Main thread only.

// An early check-in, parking, an extra bed and the like.
struct PropertyRequest
{
    QString type;
    QUuid uuid; // lets the server recognize a repeated send
    QVariantMap parameters = {};
    QString roomReservationId = {}; // empty for the whole reservation
};

// Returns nullopt if JSON can't represent the parameters.
std::optional<RZKSendRequestRequestConfig> sendToPropertyRequest(const QString &resvanaNumber,
                                                                 const PropertyRequest &request);

RZKDestinationOSRequestConfig destinationExtrasRequest(const ResvanaCredentials &resvana);

// Buys an attraction pass with a stored or a new card. The response is an RZJSONCreatedAttractionPass.
std::unique_ptr<RZKXMLRequestConfig> attractionPassRequest(const ResvanaCredentials &resvana, const CreditCard &card);
