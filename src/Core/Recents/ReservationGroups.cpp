/*
 * Sorts reservations into one group per kind and decides whether a stay can still be changed or
 * may be hidden. Both rest on the same check-out rule, so they switch on the same day.
 */
#include "Core/Recents/ReservationGroups.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Platform/Foundation/Calendar.h"

namespace {

using enum ReservationGroup::Kind;

bool hasCheckoutDayBegun(const RZCompletedResvana &resvana)
{
    return Calendar::today() >= resvana.checkout;
}

ReservationGroup::Kind groupOf(const RZCompletedResvana &resvana)
{
    // The order decides: a no-show that is also cancelled counts as a no-show, and a cancelled
    // stay never reaches the date check, even if it lies in the future.
    if (resvana.noShow)
        return NoShow;
    if (resvana.cancelled)
        return Cancelled;
    return hasCheckoutDayBegun(resvana) ? Past : Upcoming;
}

} // namespace

std::vector<ReservationGroup> groupReservations(const CompletedResvanas &resvanas)
{
    // groupOf() is used as an index below, so this order must match that of the enum.
    std::vector<ReservationGroup> groups{{Upcoming}, {Past}, {NoShow}, {Cancelled}};
    for (const auto &resvana : resvanas)
        groups[size_t(groupOf(*resvana))].resvanas.push_back(resvana);
    for (ReservationGroup &group : groups) {
        // A stable sort keeps reservations with the same check-in in their given order.
        std::ranges::stable_sort(group.resvanas, [&](const auto &a, const auto &b) {
            return group.kind == Upcoming ? a->checkin < b->checkin : a->checkin > b->checkin;
        });
    }
    // Comes last, since erasing earlier would shift the indexes.
    std::erase_if(groups, [](const auto &group) { return group.kind != Upcoming && group.resvanas.empty(); });
    return groups;
}

bool shouldShowModifyOrCancel(const RZCompletedResvana &resvana)
{
    return !canHideReservation(resvana);
}

// With check-out on the 10th, a stay that isn't cancelled can be hidden from the 10th on, and
// modified or cancelled until the 9th.
bool canHideReservation(const RZCompletedResvana &resvana)
{
    return resvana.cancelled || hasCheckoutDayBegun(resvana);
}

double originalRoomsPrice(const RZCompletedResvana &resvana)
{
    double sum = 0;
    for (const auto &room : resvana.roomBlocks())
        sum += orEmpty(priceDetailsForRoom(resvana, *room)).amount;
    return sum;
}
