/*
 * Supplies the figures and sentences of the marketing messages. A figure comes from the key-value
 * storage if that has a usable one, otherwise from the bundled table.
 */
#include "Core/Localization/SellingPoints.h"

#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Storage/KeyValueStorage.h"

qint64 uniqueSellingPointCount(const QString &key)
{
    static const QHash<QString, qint64> shipped{
        {"usp_room_nights", 1100000},
        {"usp_hotel_count", 900000},
        {"usp_dest_count", 85000},
        {"usp_country_count", 220},
    };
    if (!shipped.contains(key))
        return 0;
    // A missing or non-numeric value converts to 0, so it gives the default, as a negative one
    // does: "usp_country_count" then yields 220.
    const qint64 fromServer = KeyValueStorage::defaultStorage().objectForKey(key).toLongLong();
    return fromServer > 0 ? fromServer : shipped[key];
}

QStringList uniqueSellingPointStrings()
{
    return {translatedStringForTag("usp_best_price"), translatedStringForTag("usp_no_fees"),
            translatedStringForTag("usp_room_nights", numberText(uniqueSellingPointCount("usp_room_nights")))};
}
