#include "Core/Localization/SellingPoints.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Storage/KeyValueStorage.h"

#include <unicode/numberformatter.h>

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
    const qint64 fromServer = KeyValueStorage::defaultStorage().objectForKey(key).toLongLong();
    return fromServer > 0 ? fromServer : shipped[key];
}

// QLocale loses the first separator of millions where numbers of four digits have none.
static QString groupedNumber(qint64 number)
{
    UErrorCode status = U_ZERO_ERROR;
    const icu::Locale locale = icu::Locale::forLanguageTag(currentNumberLocale().toStdString(), status);
    return fromUnicodeString(
        icu::number::NumberFormatter::withLocale(locale).formatInt(number, status).toString(status));
}

QStringList uniqueSellingPointStrings()
{
    return {translatedStringForTag("usp_best_price"), translatedStringForTag("usp_no_fees"),
            translatedStringForTag("usp_room_nights", groupedNumber(uniqueSellingPointCount("usp_room_nights")))};
}
