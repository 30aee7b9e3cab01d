#pragma once

#include <QString>

// To format prices again after every change of the display currency, whatever its reason, observe the key
// "displayCurrency" of CurrencyManager. These notifications tell more:

// The user has chosen another currency, and the price filter has been converted to it; or the exchange rates for the
// currency of the last launch or the user's country have loaded.
inline const QString RZCurrencyUniChange = QStringLiteral("RZCurrencyUniChange");
// The currency was chosen or guessed, or a reservation was changed or cancelled: load prices from the server again.
inline const QString PricesNeedReloadingNotification = QStringLiteral("PricesNeedReloadingNotification");
// An attempt to load exchange rates has ended, also with an error.
inline const QString currenciesUpdated = QStringLiteral("currenciesUpdated");
