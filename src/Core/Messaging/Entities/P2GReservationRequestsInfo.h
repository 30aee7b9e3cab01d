#pragma once

#include "Core/Messaging/Entities/P2GSubmittedRequestInfo.h"

#include <memory>
#include <vector>

// One choice of a request to the property. The description is shown as it is.
struct P2GRequestOption
{
    QString identifier;
    QString localizedDescription;

    friend bool operator==(const P2GRequestOption &, const P2GRequestOption &) = default;
};
using P2GTimeFrameOption = P2GRequestOption;
using P2GExtraBedOption = P2GRequestOption;
using P2GBedConfigurationOption = P2GRequestOption;

// When the guest can check in or out.
struct P2GTimeFrameOptions
{
    QString localizedName;
    std::vector<P2GTimeFrameOption> options;
    QString defaultOptionIdentifier;

    friend bool operator==(const P2GTimeFrameOptions &, const P2GTimeFrameOptions &) = default;
};

struct P2GParkingRequestOptions
{
    QString localizedName;
    bool free = false;
    bool reservationNeeded = false;
    int minimumQuantity = 0;
    int maximumQuantity = 0;
    QString localizedComments;

    friend bool operator==(const P2GParkingRequestOptions &, const P2GParkingRequestOptions &) = default;
};

// The extra beds or the bed configurations that a room offers. Never empty.
struct P2GBedOptions
{
    QString localizedName;
    std::vector<P2GRequestOption> options;

    friend bool operator==(const P2GBedOptions &, const P2GBedOptions &) = default;
};

struct P2GRoomReservationInfo
{
    QString identifier;
    QString localizedName;
    std::optional<P2GBedOptions> extraBedOptions;
    std::optional<P2GBedOptions> bedConfigurationOptions;

    friend bool operator==(const P2GRoomReservationInfo &, const P2GRoomReservationInfo &) = default;
};

// What a guest can request for a reservation, and what was requested before.
struct P2GReservationRequestsInfo
{
    // Parses the response of "mobile.getRequestOptions". Skips incomplete options, rooms and requests.
    static std::shared_ptr<const P2GReservationRequestsInfo> fromDictionary(const QVariantMap &response);

    std::optional<P2GTimeFrameOptions> checkinOptions;
    std::optional<P2GTimeFrameOptions> checkoutOptions;
    std::optional<P2GParkingRequestOptions> parkingRequestOptions;
    std::vector<P2GRoomReservationInfo> roomReservationInfos;
    std::vector<P2GSubmittedRequestInfo> submittedRequestInfos; // in the server's order

    bool hasOptions() const;
    bool hasAvailableSpecialRequests() const;
    // The rooms that offer a choice of beds, by their identifiers.
    std::vector<P2GRoomReservationInfo> roomsWithExtraBedAvailable() const;
    std::vector<P2GRoomReservationInfo> roomsWithBedConfigurationOptionsAvailable() const;

    std::vector<P2GSubmittedRequestInfo> infosForSubmittedRequestsOfType(const QString &type) const;
    // Null if there is none. Without a room, considers the requests for all rooms. One that the guest has withdrawn or
    // declined counts only if there is no other, so that each of several can be withdrawn.
    const P2GSubmittedRequestInfo *infoForMostRecentSubmittedRequestOfType(const QString &type,
                                                                           const QString &roomIdentifier = {}) const;
    const P2GSubmittedRequestInfo *infoForOldestRequestWaitingForGuestResponse() const;

    friend bool operator==(const P2GReservationRequestsInfo &, const P2GReservationRequestsInfo &) = default;
};
