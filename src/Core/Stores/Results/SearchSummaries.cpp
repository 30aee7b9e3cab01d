/*
 * Answers questions about budgets and room sharing from the summary kept in HotelResults, and
 * works out the room sharing itself when the summary doesn't apply.
 */
#include "Core/Stores/Results/SearchSummaries.h"

#include "Core/Stores/Results/HotelResults.h"

bool providesBudgetsUI(const HotelResults &results)
{
    return !results.summary().budgets.isEmpty();
}

bool hasKnownBudget(const Hotel &hotel)
{
    return hotel.budget && providesBudgetsUI(HotelResults::instance());
}

std::optional<RZBudget> budgetNamed(const HotelResults &results, const QString &name)
{
    const auto &budgets = results.summary().budgets;
    const auto budget = budgets.constFind(name);
    return budget == budgets.constEnd() ? std::nullopt : std::optional(*budget);
}

QList<QVariantMap> roomBreakdownFor(const HotelResults &results, const RZGuestInfo &guests)
{
    const auto &known = results.summary().roomBreakdown;
    if (!known.isEmpty() && guests == orEmpty(results.searchOptions()).guestInfo())
        return known;
    QList<QVariantMap> rooms;
    // At least one room, which also keeps the divisions below from dividing by zero.
    const int count = std::max(guests.roomsCount(), 1);
    // Guests are dealt out in turn, and the first rooms take the adults left over. With 5 adults
    // and 3 children in 2 rooms, room 0 gets 3 adults and children 0 and 2, room 1 gets 2 adults
    // and child 1.
    for (int room = 0; room < count; ++room) {
        QVariantList children;
        for (int child = room; child < guests.childrenCount(); child += count)
            children.push_back(guests.childAgeAtIndex(size_t(child)));
        const int adults = guests.adultsCount() / count + int(room < guests.adultsCount() % count);
        rooms.push_back({{"adults", adults}, {"children", children}});
    }
    return rooms;
}
