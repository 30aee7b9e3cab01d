/*
 * Answers questions about a made reservation and manages its booked rooms. Each entry of booked_
 * pairs an offer with the rooms booked from it, and findBooked() finds it by block ID, so a copy
 * of an offer leads to the same rooms. setBookedCount() adds an entry with the first room and
 * removes it with the last, which keeps roomBlocks() to offers that have rooms. The checks for
 * upcoming, current and past stays compare exact times where they are known and calendar days
 * otherwise.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"

static double secondsSinceEpoch()
{
    return double(Calendar::now().toMSecsSinceEpoch()) / 1000;
}

bool RZCompletedResvana::isUpcoming() const
{
    // If only the days are known, a stay that begins today is no longer upcoming, and isCurrent()
    // covers it from then on.
    return !cancelled && (startEpoch != 0 ? startEpoch > secondsSinceEpoch() : checkin > Calendar::today());
}

bool RZCompletedResvana::isCurrent() const
{
    if (cancelled)
        return false;
    // Both times must be known for the exact check. The end is exclusive, so at endEpoch itself
    // the stay stops being current and isPast() becomes true.
    if (const double now = secondsSinceEpoch(); startEpoch != 0 && endEpoch != 0)
        return startEpoch <= now && now < endEpoch;
    const QDate today = Calendar::today();
    // The day of check-out still belongs to the stay. An invalid date sorts before valid ones, so
    // check-in needs its own test, while a missing check-out fails the last comparison.
    return checkin.isValid() && checkin <= today && today <= checkout;
}

bool RZCompletedResvana::isPast() const
{
    if (cancelled)
        return false;
    // Without the test for validity, a missing check-out would sort before today and make the stay
    // past.
    return endEpoch != 0 ? endEpoch <= secondsSinceEpoch() : checkout.isValid() && checkout < Calendar::today();
}

void RZCompletedResvana::updateAttractionPass(const QVariantMap &pass)
{
    attractionPass = pass;
    // A record made from the reservation in progress has no saved form, and it must not get one
    // that consists of this key alone.
    if (!saved_.isEmpty())
        saved_.insert("attractions_info", pass);
}

bool RZCompletedResvana::isWayfinderAvailable() const
{
    return trackVariant("destos_remove_wayfinder") == 0 && !wayfinderMapURL.isEmpty() && hasLocation(orEmpty(hotel));
}

// The container is a template parameter so that const methods get a read-only iterator, and
// bookedRoomInstanceForRoom() gets one that it can hand out for changes.
static auto findBooked(auto &booked, const RZRoomBlock &room)
{
    return std::ranges::find(booked, room.blockId, [](const auto &each) { return each.block->blockId; });
}

RZRoomBlocks RZCompletedResvana::roomBlocks() const
{
    // The offers are shared and not copied, so the caller's pointer stays valid even after
    // setBookedCount() has removed the entry.
    return mapped(booked_, [](const BookedBlock &each) { return std::shared_ptr<const RZRoomBlock>(each.block); });
}

// Cancelled rooms are included.
int RZCompletedResvana::totalNumberOfRooms() const
{
    int count = 0;
    for (const BookedBlock &each : booked_)
        count += int(each.rooms.size());
    return count;
}

void RZCompletedResvana::setBookedCount(int count, const RZRoomBlock &room)
{
    if (room.blockId.isEmpty() || count < 0 || count > std::ssize(room.incrementalPrice))
        return;
    auto booked = findBooked(booked_, room);
    // The record stores its own copy of the offer. If the count is 0 for an unknown offer, the
    // entry made here is erased again at the end.
    if (booked == booked_.end())
        booked = booked_.insert(booked, {std::make_shared<RZRoomBlock>(room), {}});
    BookedRoomInstance added;
    added.roomBlockId = room.blockId;
    added.numberOfGuests = std::min(room.maxPersons, 1);
    // Rooms that are already booked keep their data. Going from 2 to 3 appends one copy of added,
    // and going from 3 to 1 drops the last two rooms.
    booked->rooms.resize(size_t(count), added);
    // This has to come last because erasing makes the iterator invalid.
    if (count == 0)
        booked_.erase(booked);
}

int RZCompletedResvana::cancelledCountForRoom(const RZRoomBlock &room) const
{
    return int(std::ranges::count_if(bookedRoomInstancesForRoom(room), &BookedRoomInstance::cancelled));
}

void RZCompletedResvana::setCancelledForRoom(const RZRoomBlock &room, size_t index)
{
    if (BookedRoomInstance *instance = bookedRoomInstanceForRoom(room, index))
        instance->cancelled = true;
}

std::span<const BookedRoomInstance> RZCompletedResvana::bookedRoomInstancesForRoom(const RZRoomBlock &room) const
{
    const auto booked = findBooked(booked_, room);
    // The span refers to the record's own list, so it must not be used after setBookedCount() has
    // changed the rooms. The same goes for the pointer from bookedRoomInstanceForRoom().
    return booked == booked_.end() ? std::span<const BookedRoomInstance>() : booked->rooms;
}

BookedRoomInstance *RZCompletedResvana::bookedRoomInstanceForRoom(const RZRoomBlock &room, size_t index)
{
    const auto booked = findBooked(booked_, room);
    return booked != booked_.end() && index < booked->rooms.size() ? &booked->rooms[index] : nullptr;
}

QStringList RZCompletedResvana::guestNamesForRoom(const RZRoomBlock &room) const
{
    QStringList names;
    for (const BookedRoomInstance &instance : bookedRoomInstancesForRoom(room))
        names << instance.guestName;
    // Rooms without a guest name are left out, so a position in the result isn't a room index.
    names.removeAll(QString());
    return names;
}

QStringList RZCompletedResvana::guestEmails() const
{
    QStringList addresses;
    for (const BookedBlock &each : booked_) {
        for (const BookedRoomInstance &instance : each.rooms)
            addresses << instance.guestEmail;
    }
    addresses.removeAll(QString());
    return addresses;
}

std::vector<RoomAddon> RZCompletedResvana::activeAddonsForRoom(const RZRoomBlock &room, size_t index) const
{
    const auto instances = bookedRoomInstancesForRoom(room);
    return filtered(room.possibleAddons, [&](const RoomAddon &addon) {
        // An index past the last room matches no addon, which gives an empty list.
        return index < instances.size() && instances[index].activeAddonIdentifiers.contains(addon.ID);
    });
}

QString RZCompletedResvana::descriptionOfRoom(const RZRoomBlock &room, size_t index) const
{
    // The index must be below bookedCountForRoom(), as the span doesn't check it.
    const BookedRoomInstance &booked = bookedRoomInstancesForRoom(room)[index];
    const auto &beds = booked.preferredBedConfigurationIndex;
    return beds && *beds < room.bedConfigurations.size() ? room.bedConfigurations[*beds].localizedDescription()
                                                         : booked.description;
}

bool RZCompletedResvana::hasLumaroDeal() const
{
    // A record made from the reservation in progress has no room reservations and gives false.
    // hasMemberDiscount() then depends on its comparison of the totals.
    return std::ranges::any_of(roomReservations, &RZRoomReservation::isLumaroDeal);
}

bool RZCompletedResvana::isEqualToResvana(const RZCompletedResvana &other) const
{
    const auto content = [](const RZCompletedResvana &r) {
        // tie() holds references, so nothing is copied for the comparison. A new field of the
        // record counts only once it is listed here.
        return std::tie(r.resvana_id, r.hotelIdentifier, r.checkin, r.checkout, r.startEpoch, r.endEpoch,
                        r.bookerFirstName, r.bookerLastName, r.guest_email, r.guest_country, r.hotelName, r.hotelCity,
                        r.resvana_pincode, r.confirmation_date, r.reviewInvitationID, r.reviewAlreadySubmitted,
                        r.reviewURL, r.noShow, r.resvanaManagedPayment, r.wayfinderMapURL, r.travelPurpose);
    };
    // A record without a home counts like one with a default home. The segment is returned by
    // value because value_or() creates a temporary.
    const auto segment = [](const RZCompletedResvana &r) { return r.resvanaHome.value_or(ResvanaHome()).segment; };
    const auto isSameRoom = [](const auto &a, const auto &b) { return *a == *b; };
    // The rooms have to match in the same order.
    return this == &other
        || (hotelIdentifier && content(*this) == content(other) && segment(*this) == segment(other)
            && std::ranges::equal(roomReservations, other.roomReservations, isSameRoom));
}

QString RZCompletedResvana::debugDescription() const
{
    return QString("RZCompletedResvana %1\ncheckin:\t%2\ncheckout:\t%3\nnumberOfNights:\t%4\n")
        .arg(resvana_id, checkin.toString(Qt::ISODate), checkout.toString(Qt::ISODate),
             QString::number(numberOfNights()));
}
