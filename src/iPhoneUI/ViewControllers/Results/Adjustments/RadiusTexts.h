#pragma once

#include <QString>

// Texts for the search radius, in the user's unit.

QString distanceUnitWord(int distance); // "mile", "miles" or "km"
QString extendRadiusText(double distance, const QString &place);
QString searchingWithinText(double distance, const QString &place);
