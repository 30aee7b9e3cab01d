#pragma once

#include <QString>

// Posted after the user has chosen another currency.
inline const QString RZCurrencyUniChange = QStringLiteral("RZCurrencyUniChange");
