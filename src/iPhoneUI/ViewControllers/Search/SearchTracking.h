/*
 * Declares the search form's analytics functions; trackSearchDetails() alone needs a mutable stay,
 * since it writes tracking flags to it.
 */
#pragma once

#include <QVariantMap>

class Location;
class Resvana;

// Analytics events of the search form.

void trackSearchPress(const Resvana &stay);
void trackSearchStart(const Resvana &stay);
void trackSearchDetails(Resvana &stay);
void trackDestination(const Location &destination);

QVariantMap calendarSkrellData(const Resvana &stay);
QVariantMap destinationSkrellData(const Resvana &stay);
