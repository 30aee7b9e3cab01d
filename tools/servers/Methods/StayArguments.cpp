#include "servers/Methods/StayArguments.h"

#include "servers/Methods/Accounts/Accounts.h"

#include <algorithm>

std::optional<WorldStay> stayOf(const ServerCall &call, World &world)
{
    constexpr int longest = 30;
    WorldStay stay;
    stay.arrival = call.day("arrival_date");
    stay.nights = int(stay.arrival.daysTo(call.day("departure_date")));
    if (!stay.arrival.isValid() || stay.nights < 1 || stay.nights > longest)
        return {};
    const QList<qint64> adults = call.integers("guest_qty");
    stay.adults = adults.isEmpty() ? 2 : std::clamp(int(adults.first()), 1, 100);
    stay.rooms = std::clamp(int(call.integer("room_qty", 1)), 1, 30);
    for (const qint64 age : call.integers("children_age"))
        stay.childAges += int(age);
    const std::optional<Account> account = accountOf(call, world);
    stay.isForMember = account && account->isMember();
    return stay;
}
