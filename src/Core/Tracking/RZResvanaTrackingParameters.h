#pragma once

#include <QVariantMap>

// How the user found what they reserve.
struct RZResvanaTrackingParameters
{
    int seenHotels = 0;
    int hotelIndex = 0; // in the list of results
    bool currentLocationSearch = false;
    bool searchViaMap = false;
    QString hotelSelectedVia, roomSelectedVia; // such as "recently viewed"
    int filtersCount = 0;
    QString singleFilterType; // set if exactly one filter is active
    int sortType = 0;
    QString platform, osVersion, appVersion;

    QVariantMap asDictionary() const;
};
