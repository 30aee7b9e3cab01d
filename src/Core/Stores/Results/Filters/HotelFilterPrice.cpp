/*
 * Compares the lowest price per night of a hotel with a range in the currency in which the user
 * chose it. The filter keeps two versions of its limits: the chosen ones decide about hotels and
 * are saved, the shown ones follow the display currency.
 */
#include "Core/Stores/Results/Filters/HotelFilterPrice.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Platform/Foundation/Fields.h"

static std::optional<double> rateBetween(const CurrencyCode &from, const CurrencyCode &to, const ExchangeRates &rates)
{
    // The same currency needs no rate, so it works even without exchange rates.
    return from == to ? 1 : rates.conversionRate(from, to);
}

std::optional<double> minPriceIn(const CurrencyCode &currency, const Hotel &hotel, OfferTerms wanted)
{
    const Price *price = getMinPrice(hotel, wanted).price;
    // A missing price and one of zero or less both count as unknown.
    if (!price || price->amount <= 0)
        return std::nullopt;
    const auto rate = rateBetween(hotel.currencyCode, currency, CurrencyManager::instance()->exchangeRates());
    return rate ? std::optional(price->amount * *rate) : std::nullopt;
}

const Fields &HotelFilterPrice::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        observable("range"),
        derived("isFiltering", &HotelFilterPrice::isFiltering, {"range"}),
    });
    return table;
}

bool HotelFilterPrice::hotelIsRelevant(const Hotel &hotel) const
{
    return hotelIsRelevant(hotel, ReservationInProgress::current().wantedTerms());
}

bool HotelFilterPrice::hotelIsRelevant(const Hotel &hotel, OfferTerms wanted) const
{
    if (!isFiltering())
        return true;
    // The price is divided by the nights before it is compared: 300 for 3 nights is checked as
    // 100.
    if (const auto price = minPriceIn(chosen_.currency, hotel, wanted))
        return chosen_.range.contains(*price / nights_);
    // A price that can't be converted may well be in the range.
    return minPriceAmount(hotel) > 0;
}

void HotelFilterPrice::setRange(const FilterRange &range, const CurrencyCode &currency)
{
    // An open range drops its currency, so that all open limits are equal.
    const Limits limits = range.isOpen() ? Limits() : Limits{range, currency};
    setLimits(limits, limits);
}

void HotelFilterPrice::setLimits(const Limits &chosen, const Limits &shown)
{
    if (chosen == chosen_ && shown == shown_)
        return;
    // Both limits change between the two calls, so observers don't see one without the other.
    willChange("range");
    chosen_ = chosen;
    shown_ = shown;
    didChange("range");
}

void HotelFilterPrice::convertTo(const CurrencyCode &currency, const ExchangeRates &rates)
{
    // Converts from the chosen limits, so repeated changes of currency don't add up errors. At a
    // rate of 1.1, 50 to 100 is shown as 55 to 110, and the same hotels stay.
    if (const auto rate = rateBetween(chosen_.currency, currency, rates); rate && isFiltering())
        setLimits(chosen_, {chosen_.range.scaled(*rate), currency});
}

QVariant HotelFilterPrice::serialized() const
{
    QVariantMap values = chosen_.range.serialized();
    values["currency"] = chosen_.currency.code();
    return values;
}

void HotelFilterPrice::restore(const QVariant &serialized)
{
    const QVariantMap values = serialized.toMap();
    setRange(FilterRange::restored(values), CurrencyCode(values["currency"].toString()));
}
