/*
 * Builds the requested stay from the arguments of a call. The dates come first, because without a
 * valid span there is no stay; guests, rooms and the caller's membership follow.
 */
#include "servers/Methods/StayArguments.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"

#include <algorithm>

int nightsBetween(QDate arrival, QDate departure, int longest)
{
    // daysTo() returns 0 for an invalid date, which the test below rejects along with reversed
    // dates. From the 1st to the 3rd is 2 nights.
    const qint64 nights = arrival.daysTo(departure);
    return nights < 1 || nights > longest ? 0 : int(nights);
}

std::optional<WorldStay> stayOf(const ServerCall &call, World &world)
{
    WorldStay stay;
    stay.arrival = call.day("arrival_date");
    stay.nights = nightsBetween(stay.arrival, call.day("departure_date"));
    if (!stay.nights)
        return {};
    const QList<qint64> adults = call.integers("guest_qty");
    // Only the first number counts: "3,1" gives 3 adults, and no number gives 2.
    stay.adults = adults.isEmpty() ? 2 : std::clamp(int(adults.first()), 1, 100);
    stay.rooms = std::clamp(int(call.integer("room_qty", 1)), 1, 30);
    for (const qint64 age : call.integers("children_age"))
        stay.childAges += int(age);
    setGuest(stay, call, world);
    return stay;
}

void setGuest(WorldStay &stay, const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    stay.isSignedIn = account.has_value();
    stay.isForMember = account && isMember(*account, world);
}
