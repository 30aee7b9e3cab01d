#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/Requests/Reserving/RZKBookProcessInfoRequestConfig.h"
#include "Core/Networking/Requests/Reserving/RZKProcessResvanaRequestConfig.h"

struct RZUserProfile;

// Builds the request that makes a reservation; send it with RPCManager::sendRequest(). The stay must have a property.
// Building tracks experiment goals, so do it once for each send. Main thread only.

RZKProcessResvanaRequestConfig processResvanaRequestConfigWithID(const Resvana &stay, const QString &requestId);
// For an instant reservation: the contact details and the guests come from the profile.
RZKProcessResvanaRequestConfig processResvanaRequestConfigWithID(const Resvana &stay, const QString &requestId,
                                                                 const CreditCard &card, const RZUserProfile &profile);

// The request for the price breakdown; send it with PriceInformationLoader.
RZKBookProcessInfoRequestConfig bookProcessInfoRequest(const Resvana &stay);
// The further arguments of its older form, which describe the guests and the attribution as a reservation does.
QVariantMap bookProcessInfoRequisites(const Resvana &stay);

// Tells the server where the reservation came from.
QString affiliateLabelHandleUniversalLinks(const Resvana &stay, bool handlesUniversalLinks);

// One price for each selected offer: the server's breakdown where it has one, else the price as offered.
std::vector<double> blockPrices(const Resvana &stay);
