#pragma once

#include <QDateTime>

// Formats numbers and measurements in the application's language.

// "8.0"
QString withOneDecimal(double number);
// Lengths in the unit that the user has chosen.
double inUsersUnit(double kilometres);
double inKilometres(double usersLength);
// "1.2 km", "14 miles", or the number alone, in that unit.
QString distanceString(bool withUnit, double kilometres);
// "20°C", "68°F", or "20 °C" where the language has a space.
QString temperatureString(bool inFahrenheit, double celsius);
// "12 min", at least one.
QString minutesString(double seconds);
// "1 night"
QString nightsText(int nights);
// How long ago that was: "Just now", "5 minutes ago", "Yesterday".
QString relativeTimeString(const QDateTime &moment);
