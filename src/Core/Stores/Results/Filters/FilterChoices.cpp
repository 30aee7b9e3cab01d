#include "Core/Stores/Results/Filters/FilterChoices.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/AlphabeticOrder.h"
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

std::optional<FilterScale> priceScale(const HotelResults &results)
{
    const CurrencyCode currency = priceFilterCurrency(results);
    std::vector<double> prices;
    for (const auto &hotel : results.unfiltered()) {
        if (const auto price = minPriceIn(currency, *hotel); price && std::isfinite(*price))
            prices.push_back(*price);
    }
    return scaleFor(prices);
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

static std::map<qint64, DistrictChoice> districtsByID(const HotelResults &results)
{
    std::map<qint64, DistrictChoice> byID;
    QHash<qint64, QString> towns;
    QHash<QString, int> usesOfName;
    for (const auto &hotel : results.unfiltered()) {
        for (const auto &district : districts(*hotel)) {
            if (!namesServerPlace(district->ID()) || byID.contains(district->ID()))
                continue;
            byID[district->ID()] = {district, district->string()};
            towns[district->ID()] = hotel->localizedCityName();
            ++usesOfName[district->string()];
        }
    }
    for (auto &[id, choice] : byID) {
        if (usesOfName[choice.title] > 1)
            choice.title += " (" + towns[id] + ")";
    }
    return byID;
}

std::vector<DistrictChoice> districtChoices(HotelResults &results)
{
    std::map<qint64, DistrictChoice> byID = districtsByID(results);
    for (const auto &hotel : results.filters().relevant(results.unfiltered(), HotelFilterType::District)) {
        for (auto &[id, choice] : byID)
            choice.count += hotel->district_id == id || std::ranges::count(hotel->districtIDs, id) > 0;
    }

    std::vector<DistrictChoice> choices;
    for (const auto &[id, choice] : byID)
        choices.push_back(choice);
    sortAlphabetically(choices, &DistrictChoice::title);
    return choices;
}
