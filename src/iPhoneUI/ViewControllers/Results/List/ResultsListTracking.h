#pragma once

#include <QString>

#include <memory>

class Hotel;
class RZHotelTableViewCounter;

// What the list of results tells about its use.

void trackResultsLoaded();
void trackResultsSeen();
void trackHotelTableViewCounter(const RZHotelTableViewCounter &counter);
void trackHotelTapped(bool isFilteredByName);
// After its page has been opened from the list.
void trackHotelOpened(const Hotel &hotel);
void trackNameFilter(const QString &name);
void trackNameFilterEditing(bool begins, const QString &name);
void trackSignIn();
void trackMatchedPreferencesCard(const QString &event);
