#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Networking/Requests/Property/RZKGetBlockAvailabilityRequestConfig.h"
#include "Core/Networking/Requests/Property/RZKGetCreditcardsRequestConfig.h"
#include "Core/Networking/Requests/Property/RZKGetHotelDescriptionPhotosRequestConfig.h"
#include "Core/Networking/Requests/Property/RZKGetHotelDescriptionTranslationsRequestConfig.h"
#include "Core/Networking/Requests/Property/RZKGetHotelFacilitiesRequestConfig.h"
#include "Core/Networking/Requests/Property/RZKGetPoliciesRequestConfig.h"

// Builds the requests of the property page, on phone and tablet. Pass the responses to fillHotel(). Main thread only.

RZKGetPoliciesRequestConfig policiesRequest(const std::vector<qint64> &hotelIds, QDate departureDate);
RZKGetHotelFacilitiesRequestConfig facilitiesRequest(const std::vector<qint64> &hotelIds);
RZKGetHotelDescriptionTranslationsRequestConfig descriptionsRequest(const std::vector<qint64> &hotelIds);
RZKGetCreditcardsRequestConfig creditCardsRequest(const std::vector<qint64> &hotelIds, bool useDirectPayment = true);

// Asks for the ID and three sizes that suit this screen.
RZKGetHotelDescriptionPhotosRequestConfig descriptionPhotosRequest(const std::vector<qint64> &hotelIds);
// Also asks which room each photo shows.
RZKGetHotelDescriptionPhotosRequestConfig galleryPhotosRequest(const std::vector<qint64> &hotelIds);

// `roomBreakdown` is how the guests share their rooms; see SearchSummaries.h.
RZKGetBlockAvailabilityRequestConfig requestWithArrivalDate(QDate arrivalDate, QDate departureDate, const Hotel &hotel,
                                                            const QList<QVariantMap> &roomBreakdown);
// What each room list needs on top of that.
void addPhoneRoomListArguments(RZKGetBlockAvailabilityRequestConfig &request, int recommendFor, TravelPurpose purpose);
void addTabletRoomListArguments(RZKGetBlockAvailabilityRequestConfig &request);
