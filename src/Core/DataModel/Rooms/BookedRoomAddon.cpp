#include "Core/DataModel/Rooms/BookedRoomAddon.h"

#include "Core/Support/TypedValues.h"

BookedRoomAddon BookedRoomAddon::withDictionary(const QVariantMap &saved)
{
    return {.nrNights = intForKey(saved, "nights"),
            .name = stringForKey(saved, "name"),
            .totalPrice = doubleForKey(saved, "price"),
            .desc = stringForKey(saved, "description"),
            .persons = intForKey(saved, "persons"),
            .priceMode = stringForKey(saved, "price_mode"),
            .pricePerUnit = doubleForKey(saved, "price_per_unit"),
            .quantity = intForKey(saved, "quantity"),
            .currencyCode = CurrencyCode(stringForKey(saved, "currencycode"))};
}
