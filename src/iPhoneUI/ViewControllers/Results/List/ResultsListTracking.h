#pragma once

#include "Platform/Foundation/Subscriptions.h"

#include <QString>

#include <memory>
#include <vector>

class Hotel;
class RZHotelTableViewCounter;

// Analytics events of the results list.

void trackResultsLoaded();
void trackResultsSeen();
[[nodiscard]] Subscriptions trackBackgroundAndForeground();
void trackHotelTableViewCounter(const RZHotelTableViewCounter &counter);
void trackHotelTapped(bool isFilteredByName);
void trackHotelChosenFromList(const Hotel &hotel);
// Call after the property page is opened from the list.
void trackHotelOpened(const Hotel &hotel);
// Counts a property page that was opened from the "list" or the "map".
void trackHotelView(const Hotel &hotel, const QString &selectedVia);
void trackHotelSaveTapped();
void trackNameFilter(const QString &name);
void trackNameFilterEditing(bool begins, const QString &name);
void trackSignIn();
void trackMatchedPreferencesCard(const QString &event);

// Adds the searched destination to the system's search.
void indexCurrentHotelResults();
