/*
 * Works out what the filter screens can offer for a set of properties: the scales of price and
 * distance, the price histogram, and the choices with their counts. Prices are reduced to one
 * night in the display currency before they are compared. The full groups and the popular choices
 * go through the same counting pass, so equal choices get equal counts. Only choosing the popular
 * pair changes the filters; the rest just reads them.
 */
#include "Core/Stores/Results/Filters/FilterChoices.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Policies/MealPlan.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/HotelResults.h"
#include "FoundationExtensions/Sequences.h"

static std::optional<FilterScale> scaleFor(const std::vector<double> &values)
{
    // minmax() must not be called on an empty range.
    if (values.empty())
        return std::nullopt;
    const auto [lowest, highest] = std::ranges::minmax(values);
    return FilterScale(lowest, highest);
}

CurrencyCode priceFilterCurrency(const HotelResults &results)
{
    return CurrencyManager::instance()->displayCurrencyFor(results.hotelCurrency());
}

// The result can be shorter than the list of properties, because those without a usable price are
// skipped. Don't match the two by index.
static std::vector<double> pricesOfNight(const HotelResults &results, const std::vector<std::shared_ptr<Hotel>> &hotels)
{
    const CurrencyCode currency = priceFilterCurrency(results);
    // At least one night, so that the division below is valid without dates too. A stay of 3
    // nights for 300 counts as 100.
    const int nights = std::max(orEmpty(results.searchOptions()).numberOfNights(), 1);
    const OfferTerms wanted = ReservationInProgress::current().wantedTerms();
    std::vector<double> prices;
    for (const auto &hotel : hotels) {
        if (const auto price = minPriceIn(currency, *hotel, wanted); price && std::isfinite(*price))
            prices.push_back(*price / nights);
    }
    return prices;
}

// Uses the unfiltered properties, so the ends of the scale don't move while the user changes
// filters.
std::optional<FilterScale> priceScale(const HotelResults &results)
{
    return scaleFor(pricesOfNight(results, results.unfiltered()));
}

// The step of a price is used as an index without a check, so the scale must cover the prices, as
// one from priceScale() for the same results does. A last position of 4 gives 4 counts.
std::vector<int> priceHistogram(HotelResults &results, const FilterScale &scale)
{
    std::vector<int> counts(size_t(scale.lastPosition()));
    const Hotels passing = results.filters().relevant(results.unfiltered(), HotelFilterType::Price);
    for (const double price : pricesOfNight(results, passing))
        ++counts[size_t(scale.stepOf(price))];
    return counts;
}

std::optional<FilterScale> distanceScale(const HotelResults &results)
{
    // Below this, the steps would be smaller than the one decimal that distances are shown with.
    constexpr double shortest = 0.45;
    std::vector<double> distances;
    for (const auto &hotel : results.unfiltered())
        distances.push_back(std::max(shortest, inUsersUnit(distanceFromSearchLocation(*hotel))));
    return scaleFor(distances);
}

// Only one of a property's reasons to be hidden is of interest: a second one keeps it out of every count.
static std::optional<const HotelLocalFilter *> onlyFilterHiding(const Hotel &hotel,
                                                                const std::vector<const HotelLocalFilter *> &active)
{
    // Three results are possible: a filter if it alone hides the property, null if none does, and
    // nullopt as soon as a second one is found.
    const HotelLocalFilter *hiding = nullptr;
    for (const HotelLocalFilter *filter : active) {
        if (filter->hotelIsRelevant(hotel))
            continue;
        if (hiding)
            return std::nullopt;
        hiding = filter;
    }
    return hiding;
}

// Adds to the counts that are there, so the choices must come in with 0. A property that only the
// star filter hides is counted for the star choices it has, but not for a facility, since choosing
// that wouldn't bring it back.
static void countChoices(std::vector<GroupChoices> &groups, const HotelFilters &filters,
                         const std::vector<std::shared_ptr<Hotel>> &found)
{
    // A choice about the room changes which room the price is of, so that the price is compared for each.
    const auto active = filtered(filters.active(), [&](auto *filter) { return filter != &filters.price; });
    const OfferTerms wanted = filters.wantedTerms();
    // One entry for each group, at the same index. It leaves out the group's own terms, which the
    // choice being counted replaces, and is computed once rather than for each property.
    const auto wantedByOthers = mapped(groups, [&](const auto &group) { return filters.wantedTerms(group.filter); });
    for (const auto &hotel : found) {
        const auto hiding = onlyFilterHiding(*hotel, active);
        if (!hiding)
            continue;
        const bool hasRoom = filters.hasRoom(*hotel, wanted);
        for (size_t index = 0; index < groups.size(); ++index) {
            auto &[filter, choices] = groups[index];
            // Another choice brings back what its group hides, unless all are needed.
            if (*hiding && (*hiding != filter || filter->needsAllChoices()))
                continue;
            for (CountedChoice &choice : choices) {
                if (!filter->hotelHasChoice(*hotel, choice.id))
                    continue;
                // A choice with terms of its own needs a new search for a room that meets them and
                // those of the other groups. Other choices reuse the answer from above. Either way
                // the property adds 0 or 1.
                const OfferTerms terms = filter->termsFor(choice.id);
                choice.count += terms ? filters.hasRoom(*hotel, wantedByOthers[index] | terms) : hasRoom;
            }
        }
    }
}

// Filters without separate choices are skipped by the cast. The groups point to the filters
// without owning them, so the filters must outlive the result.
std::vector<GroupChoices> groupChoices(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found)
{
    std::vector<GroupChoices> groups;
    for (HotelLocalFilter *filter : filters.all()) {
        const auto group = dynamic_cast<HotelGroupFilter *>(filter);
        if (!group)
            continue;
        // This reference is valid only until the next emplace_back(), so it must not be kept
        // beyond this iteration.
        GroupChoices &added = groups.emplace_back(GroupChoices{group});
        for (const auto &[id, title] : group->choices(found))
            added.choices.push_back({id, title});
    }
    countChoices(groups, filters, found);
    return groups;
}

// Shared by the popular choices and the pair, so that the pair's title, its count and what it
// selects stay in agreement.
static constexpr qint64 goodScore = 8, goodClass = 4;

// The cast isn't checked, so the type must be that of a group filter.
static HotelGroupFilter &groupForType(const HotelFilters &filters, HotelFilterType type)
{
    return static_cast<HotelGroupFilter &>(filters.filterForType(type));
}

std::vector<GroupChoices> popularChoices(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found)
{
    constexpr qint64 swimmingPool = 103, freeCancellation = 1;
    std::vector<GroupChoices> groups;
    for (const auto &[type, choice] : std::initializer_list<std::pair<HotelFilterType, qint64>>{
             {HotelFilterType::ReviewScore, goodScore},
             {HotelFilterType::Stars, goodClass},
             {HotelFilterType::Meals, MealPlan::breakfast},
             {HotelFilterType::Facilities, swimmingPool},
             {HotelFilterType::FreeCancellation, freeCancellation}}) {
        HotelGroupFilter &group = groupForType(filters, type);
        // Added even if no property has the choice, in which case its count stays 0.
        groups.push_back({&group, {{choice, group.titleOf(choice)}}});
    }
    countChoices(groups, filters, found);
    return groups;
}

std::optional<CountedChoice> popularPair(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found)
{
    const HotelGroupFilter &score = groupForType(filters, HotelFilterType::ReviewScore);
    const HotelGroupFilter &stars = groupForType(filters, HotelFilterType::Stars);
    if (score.isFiltering() || stars.isFiltering())
        return std::nullopt;
    const auto hasBoth = [&](const auto &hotel) {
        return score.hotelHasChoice(*hotel, goodScore) && stars.hotelHasChoice(*hotel, goodClass);
    };
    // The id stays 0, since no single id describes two groups. The choice is applied through
    // choosePopularPair() instead.
    return CountedChoice{.title = score.titleOf(goodScore) + listSeparator() + stars.titleOf(goodClass),
                         .count = int(filters.relevant(filtered(found, hasBoth)).size())};
}

// Toggles, so a choice that is already selected would be removed. Call it only while popularPair()
// offers the pair, because then neither group is in use.
void choosePopularPair(HotelFilters &filters)
{
    filters.changeTogether([&] {
        groupForType(filters, HotelFilterType::ReviewScore).toggleObject(goodScore);
        groupForType(filters, HotelFilterType::Stars).toggleObject(goodClass);
    });
}
