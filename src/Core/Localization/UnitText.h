#pragma once

#include <QDateTime>

// Measures as texts in the application's language.

// "1.2 km", "14 miles", or the number alone, in the unit that the user has chosen.
QString distanceString(bool withUnit, double kilometres);
// "20°C", "68°F".
QString temperatureString(bool inFahrenheit, double celsius);
// How long ago that was: "Just now", "5 minutes ago", "Yesterday".
QString relativeTimeString(const QDateTime &moment);
