/*
 * Stores the user's last used filters and works out which of them suit the current results.
 * saveFilters() writes the serialized filters under one key in the user domain, and lastFilters()
 * reads back their reusable part. filtersWithLastUsed() drops what doesn't fit these results and
 * lays the rest over the current filters; loadFilters() then applies the outcome.
 */
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Results/SearchSummaries.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"

static const QString savedFilters = QStringLiteral("last_filters");

bool HotelResults::isFiltered() const
{
    return std::ranges::any_of(filters_.active(), [this](const HotelLocalFilter *filter) {
        return filter->filterType() != HotelFilterType::HotelID || hasHiddenHotels();
    });
}

bool HotelResults::hasHiddenHotels() const
{
    // Looks through the unfiltered list, because the relevant lists no longer contain what this
    // filter removed.
    const HotelFilterHotelID &hidden = filters_.hotelID;
    return hidden.isFiltering()
        && std::ranges::any_of(hotels_, [&](const auto &hotel) { return !hidden.hotelIsRelevant(*hotel); });
}

void HotelResults::hideHotel(const Hotel &hotel)
{
    filters_.hotelID.filterHotel(hotel);
    saveFilters();
}

void HotelResults::updateFiltersWithCurrencyManager(const CurrencyManager &manager)
{
    filters_.price.convertTo(manager.useHotelCurrency() ? hotelCurrency() : manager.currency(),
                             manager.exchangeRates());
}

void HotelResults::eventLogCurrentFilters() const
{
    EventLog::skrell("current_filters",
                     {{"filter_types", filters_.serialized().keys()},
                      {"relevant_count", relevantHotelsCount()},
                      {"total_count", totalHotelsCount_}});
}

static QVariantMap lastFilters()
{
    return HotelFilters::reusable(
        KeyValueStorage::defaultStorage().objectForKey(savedFilters, KeyValueStorageUserDomain).toMap());
}

void HotelResults::saveFilters() const
{
    QVariantMap filters = filters_.serialized();
    // When nothing set now is reusable, the earlier reusable filters are carried over. Otherwise
    // hiding a property with no such filter set would overwrite them.
    if (HotelFilters::reusable(filters).isEmpty())
        filters.insert(lastFilters());
    KeyValueStorage::defaultStorage().storeObject(filters, savedFilters, KeyValueStorageUserDomain);
}

void HotelResults::loadFilters()
{
    // The restored price limit may be in another currency than the one shown, so the conversion
    // has to come second.
    filters_.restore(filtersWithLastUsed());
    updateFiltersWithCurrencyManager(*CurrencyManager::instance());
}

static QVariantList withoutMembersDeals(QVariantList deals)
{
    deals.removeIf([](const QVariant &deal) { return deal.toInt() == int(DealType::Lumaro); });
    return deals;
}

QVariantMap HotelResults::filtersWithLastUsed() const
{
    const QString budget = HotelFilters::storageKey(HotelFilterType::Budget);
    const QString deals = HotelFilters::storageKey(HotelFilterType::Deals);
    const QString price = HotelFilters::storageKey(HotelFilterType::Price);
    QVariantMap last = lastFilters();
    // These aren't offered for every search.
    if (!providesBudgetsUI(*this))
        last.remove(budget);
    // A temporary filter reads the currency of the saved limit, which leaves filters_ untouched.
    HotelFilterPrice limit;
    limit.restore(last.value(price));
    if (!CurrencyManager::instance()->exchangeRates().conversionRate(limit.currency(), hotelCurrency()))
        last.remove(price); // it would let every price pass
    if (!areForLumaro_ && last.contains(deals))
        last[deals] = withoutMembersDeals(last[deals].toList());
    QVariantMap filters = filters_.serialized();
    // A saved value overwrites the current one under the same key; current filters with no saved
    // counterpart stay.
    filters.insert(last);
    return filters;
}
