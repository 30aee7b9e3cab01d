#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QString>

#include <memory>
#include <vector>

class Hotel;
class RZHotelTableViewCounter;
class RZResvanaSearchSettings;

// What the list of results tells about its use.

void trackResultsLoaded(const RZResvanaSearchSettings &settings);
void trackResultsSeen();
[[nodiscard]] std::vector<Subscription> trackBackgroundAndForeground();
void trackHotelTableViewCounter(const RZHotelTableViewCounter &counter);
void trackHotelTapped(bool isFilteredByName);
// After its page has been opened from the list.
void trackHotelOpened(const Hotel &hotel);
void trackNameFilter(const QString &name);
void trackNameFilterEditing(bool begins, const QString &name);
void trackSignIn();
void trackMatchedPreferencesCard(const QString &event);
