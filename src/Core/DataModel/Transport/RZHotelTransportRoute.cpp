/*
 * Reads one route from a server record, and saves and restores it under different keys. Server
 * values are normalized once, in fromDictionary: the type name becomes an enum value, negative
 * minutes become 0 and an incomplete price is left out. decodeFromDictionary takes the saved
 * values as they are, so it is meant for the output of encodeToDictionary.
 */
#include "Core/DataModel/Transport/RZHotelTransportRoute.h"

#include "Core/Support/TypedValues.h"

static RZHotelTransportType transportTypeNamed(const QString &name)
{
    using enum RZHotelTransportType;
    static const QHash<QString, RZHotelTransportType> types{{"taxi", Taxi},  {"train", Train},     {"tram", Tram},
                                                            {"bus", Bus},    {"shuttle", Shuttle}, {"walk", Walk},
                                                            {"metro", Metro}};
    // Case doesn't matter, and a name that isn't in the table gives Unknown, so the route is kept.
    return types.value(name.toLower(), Unknown);
}

std::optional<RZHotelTransportRoute> RZHotelTransportRoute::fromDictionary(const QVariantMap &record)
{
    if (record.isEmpty())
        return std::nullopt;
    RZHotelTransportRoute route;
    route.transportType = transportTypeNamed(stringForKey(record, "type"));
    route.title = stringForKey(record, "subheader");
    route.text = stringForKey(record, "text");
    route.departureIntervalMinutes = std::max<qint64>(0, longLongForKey(record, "depart_minutes"));
    route.durationMinutes = std::max<qint64>(0, longLongForKey(record, "duration_minutes"));
    // A price needs both a currency and an amount other than 0. An amount of 0 with a currency
    // leaves the price unset.
    const Price fare{doubleForKey(record, "price"), CurrencyCode(stringForKey(record, "currency_code"))};
    if (fare.currencyCode && fare.amount != 0)
        route.price = fare;
    return route;
}

QVariantMap RZHotelTransportRoute::encodeToDictionary() const
{
    // The type is saved as its number, so reordering the enum would change the meaning of saved
    // routes. The amount is written even without a price, as 0.0.
    QVariantMap saved{{"transportType", int(transportType)},
                      {"title", title},
                      {"text", text},
                      {"priceAmount", price ? price->amount : 0.0},
                      {"departureIntervalMinutes", departureIntervalMinutes},
                      {"durationMinutes", durationMinutes}};
    // The presence of this key is what marks a saved price.
    if (price)
        saved.insert("priceCurrencyCode", price->currencyCode.code());
    return saved;
}

RZHotelTransportRoute RZHotelTransportRoute::decodeFromDictionary(const QVariantMap &saved)
{
    RZHotelTransportRoute route;
    route.transportType = RZHotelTransportType(intForKey(saved, "transportType"));
    route.title = stringForKey(saved, "title");
    route.text = stringForKey(saved, "text");
    route.departureIntervalMinutes = longLongForKey(saved, "departureIntervalMinutes");
    route.durationMinutes = longLongForKey(saved, "durationMinutes");
    const std::optional<double> amount = doubleNumberForKey(saved, "priceAmount");
    const CurrencyCode currency(stringForKey(saved, "priceCurrencyCode"));
    // Both parts are needed here too: the 0.0 saved for a route without a price has no currency
    // beside it, and so doesn't turn into a price of 0.
    if (amount && currency)
        route.price = Price{*amount, currency};
    return route;
}
