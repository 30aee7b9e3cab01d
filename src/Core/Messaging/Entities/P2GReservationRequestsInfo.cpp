/*
 * Reads which requests a reservation allows and which were already submitted, then answers
 * questions about them. fromDictionary builds the whole object and returns it as const, and the
 * other methods only filter or search its lists. Incomplete options, rooms and requests are
 * dropped one by one instead of failing the response, so an unusable response gives an object
 * without options, not null.
 */
#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"

#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"

#include <algorithm>

namespace {

// Drops an option without an identifier or description and keeps the others in the server's order.
std::vector<P2GRequestOption> optionsFromArray(const QVariantMap &record)
{
    std::vector<P2GRequestOption> options;
    for (const QVariantMap &entry : arrayOfDictsForKey(record, "options")) {
        const P2GRequestOption option{stringRepresentationForKey(entry, "id"),
                                      stringRepresentationForKey(entry, "description")};
        if (!option.identifier.isEmpty() && !option.localizedDescription.isEmpty())
            options.push_back(option);
    }
    return options;
}

std::optional<P2GTimeFrameOptions> timeFrameOptions(const QVariantMap &available, const QString &key)
{
    // A dictionary under the key is enough here. Unlike bedOptions, this gives a value even if no
    // valid option is left, and hasOptions then counts it.
    if (!available.value(key).canConvert<QVariantMap>())
        return std::nullopt;
    const QVariantMap record = dictionaryForKey(available, key);
    return P2GTimeFrameOptions{stringForKey(record, "name"), optionsFromArray(record),
                               stringRepresentationForKey(record, "default")};
}

std::optional<P2GParkingRequestOptions> parkingRequestOptions(const QVariantMap &available)
{
    const QVariantMap record = dictionaryForKey(available, "parking_place");
    const QString name = stringForKey(record, "name");
    // The name decides whether parking is offered; the other values are taken as they come.
    if (name.isEmpty())
        return std::nullopt;
    return P2GParkingRequestOptions{name,
                                    boolForKey(record, "is_free"),
                                    boolForKey(record, "reservation_needed"),
                                    intForKey(record, "quantity_min"),
                                    intForKey(record, "quantity_max"),
                                    stringForKey(record, "comments")};
}

std::optional<P2GBedOptions> bedOptions(const QVariantMap &available, const QString &key)
{
    const QVariantMap record = dictionaryForKey(available, key);
    const P2GBedOptions beds{stringForKey(record, "name"), optionsFromArray(record)};
    // Checks the options after optionsFromArray has dropped the invalid ones, so a list of nothing
    // but invalid options counts as no offer.
    return beds.localizedName.isEmpty() || beds.options.empty() ? std::nullopt : std::optional(beds);
}

std::vector<P2GRoomReservationInfo> roomsWhere(const std::vector<P2GRoomReservationInfo> &all, auto isIncluded)
{
    std::vector<P2GRoomReservationInfo> rooms = filtered(all, isIncluded);
    // Identifiers are compared as text, so "10" comes before "9". Rooms with equal identifiers
    // keep the server's order.
    std::ranges::stable_sort(rooms, {}, &P2GRoomReservationInfo::identifier);
    return rooms;
}

} // namespace

std::shared_ptr<const P2GReservationRequestsInfo>
P2GReservationRequestsInfo::fromDictionary(const QVariantMap &response)
{
    const QVariantMap data = dictionaryForKey(response, "data");
    const QVariantMap available = dictionaryForKey(data, "available_options");
    const auto info = std::make_shared<P2GReservationRequestsInfo>();
    info->checkinOptions = timeFrameOptions(available, "checkin_time");
    info->checkoutOptions = timeFrameOptions(available, "checkout_time");
    // The leading :: is needed because inside this class the plain name means the data member, not
    // the function above.
    info->parkingRequestOptions = ::parkingRequestOptions(available);
    for (const QVariantMap &room : arrayOfDictsForKey(data, "room_reservations")) {
        const QVariantMap roomOptions = dictionaryForKey(room, "available_options");
        const P2GRoomReservationInfo roomInfo{stringRepresentationForKey(room, "id"), stringForKey(room, "name"),
                                              bedOptions(roomOptions, "extra_bed"),
                                              bedOptions(roomOptions, "bed_preference")};
        // A room without any bed options is kept, so a listed room doesn't mean that something can
        // be requested for it.
        if (!roomInfo.identifier.isEmpty() && !roomInfo.localizedName.isEmpty())
            info->roomReservationInfos.push_back(roomInfo);
    }
    for (const QVariantMap &request : arrayOfDictsForKey(data, "submitted_requests")) {
        if (auto submitted = P2GSubmittedRequestInfo::fromDictionary(request))
            info->submittedRequestInfos.push_back(std::move(*submitted));
    }
    return info;
}

// Broader than hasAvailableSpecialRequests: one room without bed options, or one request already
// submitted, makes this true but not the other.
bool P2GReservationRequestsInfo::hasOptions() const
{
    return checkinOptions || checkoutOptions || parkingRequestOptions || !roomReservationInfos.empty()
        || !submittedRequestInfos.empty();
}

bool P2GReservationRequestsInfo::hasAvailableSpecialRequests() const
{
    return checkinOptions || checkoutOptions || parkingRequestOptions || !roomsWithExtraBedAvailable().empty()
        || !roomsWithBedConfigurationOptionsAvailable().empty();
}

std::vector<P2GRoomReservationInfo> P2GReservationRequestsInfo::roomsWithExtraBedAvailable() const
{
    return roomsWhere(roomReservationInfos, [](const auto &room) { return room.extraBedOptions.has_value(); });
}

std::vector<P2GRoomReservationInfo> P2GReservationRequestsInfo::roomsWithBedConfigurationOptionsAvailable() const
{
    return roomsWhere(roomReservationInfos, [](const auto &room) {
        // With a single bed configuration there is nothing to choose, so at least two are needed.
        // For an extra bed one option is enough.
        return room.bedConfigurationOptions && room.bedConfigurationOptions->options.size() > 1;
    });
}

// Returns copies, while the two searches below return pointers into this object's list, which are
// valid only as long as it lives.
std::vector<P2GSubmittedRequestInfo>
P2GReservationRequestsInfo::infosForSubmittedRequestsOfType(const QString &type) const
{
    return filtered(submittedRequestInfos, [&](const auto &info) { return info.type == type; });
}

const P2GSubmittedRequestInfo *
P2GReservationRequestsInfo::infoForMostRecentSubmittedRequestOfType(const QString &type,
                                                                    const QString &roomIdentifier) const
{
    const auto rank = [](const P2GSubmittedRequestInfo &info) {
        using enum SubmittedRequestStatus;
        // Pairs compare their first part first, so a request that the guest hasn't stopped or
        // declined wins over any that the guest has. For example, an open one of 1 March beats a
        // stopped one of 5 March. Within each group the later date wins.
        return std::pair(info.status != StoppedByGuest && info.status != DeclinedByGuest, info.creationDate);
    };
    const P2GSubmittedRequestInfo *latest = nullptr;
    for (const P2GSubmittedRequestInfo &info : submittedRequestInfos) {
        // An empty room identifier matches requests for all rooms.
        const bool isForRoom = roomIdentifier.isEmpty() || info.roomReservationIdentifiers.contains(roomIdentifier);
        // The strict comparison keeps the earlier entry of the list if two rank the same. Null
        // remains if none matches.
        if (info.type == type && isForRoom && (!latest || rank(info) > rank(*latest)))
            latest = &info;
    }
    return latest;
}

const P2GSubmittedRequestInfo *P2GReservationRequestsInfo::infoForOldestRequestWaitingForGuestResponse() const
{
    const P2GSubmittedRequestInfo *oldest = nullptr;
    for (const P2GSubmittedRequestInfo &info : submittedRequestInfos) {
        const bool isWaiting = info.status == SubmittedRequestStatus::WaitingForGuestResponse;
        // Looks at requests of every type and room. Of two with the same creation date, the first
        // in the list is kept.
        if (isWaiting && (!oldest || info.creationDate < oldest->creationDate))
            oldest = &info;
    }
    return oldest;
}
