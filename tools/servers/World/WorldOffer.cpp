/*
 * Computes the offers for a stay by combining each available room with each set of terms, then
 * sorts them by price. The demand and price level of the nights are worked out once and shared by
 * all rooms. Nothing is stored: random draws are seeded from the city, property, room or date, so
 * repeated requests agree, and overlapping stays see the same level for a common night. The
 * current date affects only the rooms left, the kind of deal and whether cancellation is still
 * free.
 */
#include "servers/World/WorldOffer.h"

#include "servers/World/WorldCity.h"
#include "servers/World/WorldRandom.h"

#include <algorithm>
#include <numbers>
#include <numeric>

namespace {

// A city's demand factor on a date, around 1. Depends on the season, holidays and occasional events.
double demand(const WorldCity &city, QDate date)
{
    double demand = seasonalDemand(city.place(), date);
    const bool isTurnOfTheYear = (date.month() == 12 && date.day() >= 27) || (date.month() == 1 && date.day() == 1);
    if (isTurnOfTheYear)
        demand += 0.35;
    // Blocks of four days share a draw, so an event lasts for a whole block and affects all
    // properties of the city. About 3 % of the blocks have one.
    WorldRandom week(WorldRandom::seed(city.seed(), quint64(date.toJulianDay() / 4)));
    if (week.chance(0.03))
        demand += week.between(0.25, 0.6);
    return demand;
}

// Business guests turn the week around: with a share of 0.1, a Friday has the factor 1.16 and a
// Tuesday 0.94; with 0.8, they have 0.88 and 1.08.
double weekday(const WorldProperty &property, QDate date)
{
    const bool isWeekendNight = date.dayOfWeek() == Qt::Friday || date.dayOfWeek() == Qt::Saturday;
    if (isWeekendNight)
        return 1.2 - 0.4 * property.business;
    return date.dayOfWeek() == Qt::Sunday ? 0.94 : 0.92 + 0.2 * property.business;
}

// Demand is kept apart from the price level because occupancy follows the city's demand alone, not
// the weekday or the property's own variation.
struct Night
{
    double level; // price relative to a typical night
    double demand;
    quint64 seed;
};

std::vector<Night> nightsOf(const WorldProperty &property, const WorldStay &stay)
{
    std::vector<Night> nights;
    for (int night = 0; night < stay.nights; ++night) {
        const QDate date = stay.arrival.addDays(night);
        const double asked = demand(*property.city, date);
        const quint64 seed = WorldRandom::seed(property.seed, quint64(date.toJulianDay()));
        const double own = WorldRandom(seed).between(0.96, 1.05);
        nights.push_back({asked * weekday(property, date) * own, asked, seed});
    }
    return nights;
}

// On the day of arrival the base occupancy is 0.7, and 40 days ahead about 0.42.
int roomsLeft(const WorldRoom &room, const std::vector<Night> &nights, int daysAhead)
{
    // Occupancy rises as the date approaches.
    const double taken = 0.25 + 0.45 * std::exp(-daysAhead / 40.0);
    // A guest needs the room every night, so the fullest night decides.
    int left = room.count;
    for (const Night &night : nights) {
        WorldRandom rng(WorldRandom::seed(night.seed, quint64(room.id)));
        const double free = 1 - std::min(1.0, taken * night.demand * rng.between(0.4, 1.75));
        // The conversion cuts off decimals, so adding a fraction rounds at random in proportion:
        // 2.3 free rooms become 3 in 30 % of cases and otherwise 2.
        left = std::min(left, int(room.count * free + rng.fraction()));
    }
    return left;
}

// A factor on the price: 7 nights give 1 - 0.078 = 0.922. The reduction stops at 12 % from 11
// nights, or for homes at 22 % from 19.
double longStay(const WorldProperty &property, int nights)
{
    const double most = property.isHome() ? 0.22 : 0.12;
    return 1 - std::min(most, nights >= 3 ? 0.03 + 0.012 * (nights - 3) : 0);
}

struct Terms
{
    WorldMeals meals;
    bool isRefundable;
    // Applies to the room's price only; meals are added afterwards.
    double level;
    double mealsPerPersonAndNight; // in euros
};

// Seeded without a date, so a property has the same terms for every stay. A non-refundable rate
// must come directly before the refundable one with the same meals, because removeRepeatedTerms()
// keeps the first of two equal neighbours.
std::vector<Terms> termsOf(const WorldProperty &property)
{
    WorldRandom rng(WorldRandom::seed(property.seed, 4));
    const double breakfast = property.breakfastPrice();
    const bool isStrict = rng.chance(0.25);
    switch (property.kind) {
    case PropertyKind::BedAndBreakfast:
    case PropertyKind::Traditional: return {{WorldMeals::Breakfast, !isStrict, 1.05, 0}};
    case PropertyKind::Apartment:
    case PropertyKind::Home:
    case PropertyKind::Hostel: return {{WorldMeals::None, !isStrict, 1, 0}};
    case PropertyKind::Resort:
        return {{WorldMeals::Breakfast, false, 0.92, 0},
                {WorldMeals::HalfBoard, true, 1.02, breakfast * 1.6},
                property.seed % 3 == 0 ? Terms{WorldMeals::FullBoard, true, 1.03, breakfast * 2.3}
                                       : Terms{WorldMeals::AllInclusive, true, 1.05, breakfast * 3.2}};
    default: break;
    }
    if (rng.chance(0.3))
        return {{WorldMeals::Breakfast, false, 0.9, breakfast * 0.5},
                {WorldMeals::Breakfast, true, 1, breakfast * 0.5}};
    return {{WorldMeals::None, false, 0.89, 0},
            {WorldMeals::None, true, 1, 0},
            {WorldMeals::Breakfast, true, 1, breakfast}};
}

double priceOfNights(const WorldProperty &property, const std::vector<double> &euros, double reduction)
{
    // Each night is rounded on its own, so the total is the sum of the nightly list prices.
    if (!property.hasMemberDiscount()) {
        return std::transform_reduce(euros.begin(), euros.end(), 0.0, std::plus(),
                                     [&](double night) { return property.city->priceTag(night * reduction); });
    }
    // Rounded so that the discount is exactly the promised percentage.
    constexpr int units = 100 / WorldOffer::memberDiscountPercent;
    // With a discount of 10 %, for example, units is 10: at a rate of 1, nights of 437 euros in
    // all become 10 * 44 = 440, and the discount is exactly 44.
    return units * property.city->priceTag(std::reduce(euros.begin(), euros.end()) * reduction / units);
}

WorldDeal dealOf(const WorldProperty &property, const WorldStay &stay, int daysAhead)
{
    // Arrivals in the same block of 14 days share a draw. About 10 % get a smart or last-minute
    // deal and 3 % a flash deal.
    WorldRandom rng(WorldRandom::seed(property.seed, quint64(stay.arrival.toJulianDay()) / 14));
    const double drawn = rng.fraction();
    if (drawn < 0.1)
        return daysAhead <= 3 ? WorldDeal::LastMinute : WorldDeal::Smart;
    return drawn < 0.13 ? WorldDeal::Flash : WorldDeal::None;
}

// A flexible rate whose free cancellation has ended would only repeat the non-refundable one at a higher price.
void removeRepeatedTerms(std::vector<WorldOffer> &offers)
{
    const auto terms = [](const WorldOffer &offer) {
        return std::tuple(offer.room.id, offer.meals, offer.refundableUntil);
    };
    // Compares neighbours only, so this must run while the offers are still grouped by room,
    // before they are sorted by price.
    const auto repeated = std::ranges::unique(offers, {}, terms);
    offers.erase(repeated.begin(), repeated.end());
}

} // namespace

// In the north it peaks in the middle of July, on day 196, and in the south it is lowest then. The
// swing grows with latitude up to 0.2 at 40 degrees: at 30 degrees, demand ranges from 0.85 to
// 1.15.
double seasonalDemand(const AtlasPlace &city, QDate date)
{
    const double year = 2 * std::numbers::pi * (date.dayOfYear() - 196) / 365.25;
    const double summer = std::cos(year) * (city.latitude < 0 ? -1 : 1);
    const double swing = std::min(0.2, std::abs(city.latitude) / 200);
    return 1 + swing * summer;
}

static std::vector<WorldOffer> offersOf(const WorldProperty &property, const WorldStay &stay, QDate today,
                                        bool includesSoldOut)
{
    // An arrival in the past counts as today.
    const int daysAhead = std::max(0, int(today.daysTo(stay.arrival)));
    const std::vector<Night> nights = nightsOf(property, stay);
    const WorldDeal deal = dealOf(property, stay, daysAhead);
    // The size of the reduction depends on the property alone, so it is the same for all of its
    // deals.
    WorldRandom dealRandom(WorldRandom::seed(property.seed, 5));
    const double reduced = deal == WorldDeal::None ? 1 : 1 - dealRandom.between(0.1, 0.35);
    const bool isSecret = deal == WorldDeal::Flash && !stay.isSignedIn;
    const double stayed = longStay(property, stay.nights);
    // Free cancellation until a few days before arrival; later reservations are non-refundable.
    const QDate freeUntil = stay.arrival.addDays(-(1 + int(property.seed % 3) * 2));

    std::vector<WorldOffer> offers;
    for (const WorldRoom &room : WorldRoom::of(property)) {
        const int left = roomsLeft(room, nights, daysAhead);
        if (left == 0 && !includesSoldOut)
            continue;
        int number = 0;
        for (const Terms &terms : termsOf(property)) {
            // Free cancellation ends 1, 3 or 5 days before arrival, depending on the property, and
            // is offered only while that day is still ahead.
            const bool isRefundable = terms.isRefundable && freeUntil > today;
            // Meals are charged for as many people as the room holds.
            const double meals = terms.mealsPerPersonAndNight * room.persons;
            std::vector<double> usual; // by night
            for (const Night &night : nights)
                usual.push_back((property.level * room.level * night.level * terms.level + meals) * stayed);
            const double usualPrice = priceOfNights(property, usual, 1);
            const double reducedPrice = priceOfNights(property, usual, reduced);
            const bool isReduced = reducedPrice < usualPrice; // rounding can undo it
            // Without signing in, guests see the usual price and no deal for a flash deal, only
            // the percentage in the last field.
            const double nonMemberPrice = isSecret ? usualPrice : reducedPrice;
            const double discount =
                stay.isForMember && property.hasMemberDiscount() ? WorldOffer::memberDiscountPercent / 100.0 : 0;
            // Numbers are given before repeated terms are removed, so the same terms keep their
            // number whatever the date.
            offers.push_back({room, number++, terms.meals, isRefundable ? std::optional(freeUntil) : std::nullopt,
                              terms.isRefundable && !isRefundable, std::round(nonMemberPrice * (1 - discount)),
                              usualPrice, isReduced && !isSecret ? deal : WorldDeal::None, left, nonMemberPrice,
                              isReduced && isSecret ? int(std::round(100 * (1 - reduced))) : 0});
        }
    }
    removeRepeatedTerms(offers);
    // Stable, so offers at the same price stay in the order of rooms and terms.
    std::ranges::stable_sort(offers, {}, &WorldOffer::price);
    return offers;
}

std::vector<WorldOffer> WorldOffer::of(const WorldProperty &property, const WorldStay &stay, QDate today)
{
    return offersOf(property, stay, today, false);
}

// The offers are sorted, so the first one for the room is its cheapest. Sold-out rooms are
// included so that they can be found too; the room must belong to the property, because the result
// is used without a check.
double WorldOffer::priceOfRoom(qint64 roomID, const WorldProperty &property, const WorldStay &stay, QDate today)
{
    const std::vector<WorldOffer> offers = offersOf(property, stay, today, true);
    return std::ranges::find(offers, roomID, [](const WorldOffer &offer) { return offer.room.id; })->price;
}
