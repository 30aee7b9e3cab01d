/*
 * Restores a reserved extra from its saved dictionary and words its price for display.
 */
#include "Core/DataModel/Rooms/BookedRoomAddon.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/TypedValues.h"

QString BookedRoomAddon::priceText() const
{
    // Only a total of exactly 0 is worded as free. Other totals are formatted in the extra's own
    // currency.
    const QString price = totalPrice == 0 ? translatedStringForTag("ios_extra_bed_free")
                                          : formatPriceWithConversion(currencyCode, totalPrice);
    return labelled(name, bidiEnclose(price));
}

BookedRoomAddon BookedRoomAddon::withDictionary(const QVariantMap &saved)
{
    // These keys are the saved format and differ from some field names, such as "nights" for
    // nrNights. After renaming one, dictionaries saved earlier would no longer yield that value.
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
