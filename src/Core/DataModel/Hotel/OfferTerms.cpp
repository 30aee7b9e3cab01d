/*
 * Matches rooms and searched prices with the meals, beds and cancellation that the user asks for.
 * Meal plans, bed types and room blocks are reduced to OfferTerms flags, which fulfils() compares
 * with the wanted ones. setSearchedPricesOnTerms() attaches a search's prices to the hotel, and
 * the other price functions read them from there. termsOfSearchedPrice() and isWanted() take the
 * wanted terms from the current ReservationInProgress.
 */
#include "Core/DataModel/Hotel/OfferTerms.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Policies/MealPlan.h"
#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"

namespace {

struct SearchedOffers
{
    std::vector<PriceOnTerms> prices; // cheapest first; empty if the server sent none
};

} // namespace

OfferTerms termsOfMealPlan(int mealPlan)
{
    switch (mealPlan) {
    case MealPlan::breakfast: return OfferTerm::Breakfast;
    case MealPlan::halfBoard: return OfferTerm::Breakfast | OfferTerm::HalfBoard;
    case MealPlan::fullBoard: return OfferTerm::Breakfast | OfferTerm::FullBoard;
    case MealPlan::allInclusive: return OfferTerm::Breakfast | OfferTerm::AllInclusive;
    // A plan that isn't listed gives no terms, so by itself it meets no wish for a meal.
    default: return {};
    }
}

OfferTerms termsOfBedTypes(const QStringList &types)
{
    // With both flags set, a room without bed data passes either bed filter. A list that has
    // neither "twin" nor "double" sets no flag and fails both.
    if (types.isEmpty())
        return OfferTerm::TwinBeds | OfferTerm::DoubleBed;
    OfferTerms terms;
    terms.setFlag(OfferTerm::TwinBeds, types.contains("twin"));
    terms.setFlag(OfferTerm::DoubleBed, types.contains("double"));
    return terms;
}

OfferTerms termsOf(const RZRoomBlock &room)
{
    OfferTerms terms = termsOfBedTypes(room.bedTypes);
    if (const HotelPolicy *meals = room.policyForType(HotelPolicyType::MealPlan))
        terms |= termsOfMealPlan(int(meals->mealPlanVector));
    if (room.breakfastIncluded)
        terms |= OfferTerm::Breakfast;
    if (room.refundable)
        terms |= OfferTerm::FreeCancellation;
    return terms;
}

bool fulfils(OfferTerms offered, OfferTerms wanted)
{
    using enum OfferTerm;
    // Each group is judged by itself: one shared flag is enough, and a group of which nothing is
    // wanted is met. If Breakfast, TwinBeds and DoubleBed are wanted (1 + 32 + 64 = 97), an offer
    // of 65 (Breakfast, DoubleBed) fits, but 64 fails for want of a meal.
    constexpr OfferTerms alternatives[] = {Breakfast | HalfBoard | FullBoard | AllInclusive, TwinBeds | DoubleBed,
                                           FreeCancellation};
    return std::ranges::all_of(alternatives, [=](OfferTerms each) {
        const OfferTerms asked = wanted & each;
        return !asked || (offered & asked);
    });
}

static const PriceOnTerms *cheapestOnTerms(const SearchedOffers &offers, OfferTerms wanted)
{
    const auto isOnTerms = [wanted](const PriceOnTerms &each) { return fulfils(each.terms, wanted); };
    const auto found = std::ranges::find_if(offers.prices, isOnTerms);
    // Points into the vector, so it is valid only until the prices are replaced. The first match
    // is the cheapest because setSearchedPricesOnTerms() has sorted them.
    return found == offers.prices.end() ? nullptr : &*found;
}

void setSearchedPricesOnTerms(const Hotel &hotel, std::vector<PriceOnTerms> prices)
{
    std::ranges::stable_sort(prices, {}, [](const PriceOnTerms &each) { return each.price.amount; });
    hotel.attached<SearchedOffers>().prices = std::move(prices);
}

bool mayHaveRoomOnTerms(const Hotel &hotel, OfferTerms wanted)
{
    if (!wanted)
        return true;
    const auto &offers = orEmpty(hotel.attachedIfAny<SearchedOffers>());
    // Without prices nothing is known of the terms, so the hotel isn't ruled out.
    return offers.prices.empty() || cheapestOnTerms(offers, wanted);
}

static const PriceOnTerms *searchedOffer(const Hotel &hotel, OfferTerms wanted)
{
    // When no terms are wanted the result is null even if prices are attached, as the offer then
    // needn't be for particular terms.
    const auto *offers = wanted ? hotel.attachedIfAny<SearchedOffers>() : nullptr;
    return offers ? cheapestOnTerms(*offers, wanted) : nullptr;
}

const Price *searchedPriceOnTerms(const Hotel &hotel, OfferTerms wanted)
{
    const PriceOnTerms *cheapest = searchedOffer(hotel, wanted);
    return cheapest ? &cheapest->price : nullptr;
}

OfferTerms termsOfSearchedPrice(const Hotel &hotel)
{
    const OfferTerms wanted = ReservationInProgress::current().wantedTerms();
    const PriceOnTerms *cheapest = searchedOffer(hotel, wanted);
    // Leaves out what the offer has beyond the wish: terms of 17 (Breakfast, FreeCancellation)
    // with 16 wanted give 16.
    return cheapest ? cheapest->terms & wanted : OfferTerms();
}

bool isWanted(const RZRoomBlock &room)
{
    return room.matchesFilters && fulfils(termsOf(room), ReservationInProgress::current().wantedTerms());
}
