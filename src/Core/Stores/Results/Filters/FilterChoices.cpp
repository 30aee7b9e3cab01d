#include "Core/Stores/Results/Filters/FilterChoices.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/HotelResults.h"

static std::optional<FilterScale> scaleFor(const std::vector<double> &values)
{
    if (values.empty())
        return std::nullopt;
    const auto [lowest, highest] = std::ranges::minmax(values);
    return FilterScale(lowest, highest);
}

CurrencyCode priceFilterCurrency(const HotelResults &results)
{
    return CurrencyManager::instance()->displayCurrencyFor(results.hotelCurrency());
}

static std::vector<double> pricesOfNight(const HotelResults &results, const std::vector<std::shared_ptr<Hotel>> &hotels)
{
    const CurrencyCode currency = priceFilterCurrency(results);
    const int nights = std::max(orEmpty(results.searchOptions()).numberOfNights(), 1);
    std::vector<double> prices;
    for (const auto &hotel : hotels) {
        if (const auto price = minPriceIn(currency, *hotel); price && std::isfinite(*price))
            prices.push_back(*price / nights);
    }
    return prices;
}

std::optional<FilterScale> priceScale(const HotelResults &results)
{
    return scaleFor(pricesOfNight(results, results.unfiltered()));
}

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

static void countChoices(std::vector<GroupChoices> &groups, const HotelFilters &filters,
                         const std::vector<std::shared_ptr<Hotel>> &found)
{
    const auto active = filters.active();
    for (const auto &hotel : found) {
        const auto hiding = onlyFilterHiding(*hotel, active);
        if (!hiding)
            continue;
        for (auto &[filter, choices] : groups) {
            if (*hiding && *hiding != filter)
                continue;
            for (CountedChoice &choice : choices)
                choice.count += filter->hotelHasChoice(*hotel, choice.id);
        }
    }
}

std::vector<GroupChoices> groupChoices(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found)
{
    std::vector<GroupChoices> groups;
    for (HotelLocalFilter *filter : filters.all()) {
        const auto group = dynamic_cast<HotelGroupFilter *>(filter);
        if (!group)
            continue;
        GroupChoices &added = groups.emplace_back(GroupChoices{group});
        for (const auto &[id, title] : group->choices(found))
            added.choices.push_back({id, title});
    }
    countChoices(groups, filters, found);
    return groups;
}

std::vector<GroupChoices> popularChoices(const HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &found)
{
    constexpr qint64 breakfast = 1, swimmingPool = 103, freeCancellation = 1;
    std::vector<GroupChoices> groups;
    for (const auto &[type, choice] : std::initializer_list<std::pair<HotelFilterType, qint64>>{
             {HotelFilterType::ReviewScore, 8},
             {HotelFilterType::Stars, 4},
             {HotelFilterType::Meals, breakfast},
             {HotelFilterType::Facilities, swimmingPool},
             {HotelFilterType::FreeCancellation, freeCancellation}}) {
        auto &group = static_cast<HotelGroupFilter &>(filters.filterForType(type));
        groups.push_back({&group, {{choice, group.titleOf(choice)}}});
    }
    countChoices(groups, filters, found);
    return groups;
}
