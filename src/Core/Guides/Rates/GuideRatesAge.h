#pragma once

#include <QDateTime>

// How old the exchange rates are.
struct GuideRatesAge
{
    // Invalid if there are no rates.
    static GuideRatesAge since(const QDateTime &update);

    QString text;                  // "Updated 5 minutes ago"
    double secondsUntilChange = 0; // zero if the text won't change
};
