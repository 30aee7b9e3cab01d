#pragma once

#include <QVariantMap>

class Location;
class Resvana;

// What the search form tells of how travellers search.

void trackSearchPress(const Resvana &stay);
void trackSearchStart(const Resvana &stay);
void trackSearchDetails(Resvana &stay);
void trackDestination(const Location &destination);
void trackNothingFound(const Resvana &stay);

QVariantMap calendarSkrellData(const Resvana &stay);
QVariantMap destinationSkrellData(const Resvana &stay);
