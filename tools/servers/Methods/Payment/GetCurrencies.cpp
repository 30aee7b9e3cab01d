#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <unicode/ucurr.h>

namespace {

QString currencyName(const QString &code, const QString &language)
{
    int32_t length = 0;
    UErrorCode error = U_ZERO_ERROR;
    const UChar *name = ucurr_getName(reinterpret_cast<const UChar *>(code.utf16()), language.toUtf8(), UCURR_LONG_NAME,
                                      nullptr, &length, &error);
    return QString(reinterpret_cast<const QChar *>(name), length);
}

} // namespace

static QVariant getCurrencies(const ServerCall &call, World &world)
{
    QVariantList currencies;
    for (const auto &[code, rate] : world.atlas().exchangeRates())
        currencies += QVariantMap{{"code", code}, {"name", currencyName(code, call.language())}};
    return QVariantMap{{"content", currencies}};
}
SERVER_METHOD("mobile.getCurrencies", getCurrencies);
