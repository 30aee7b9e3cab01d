#pragma once

#include <QDate>

// Whether the night that began yesterday can still be searched and reserved: shortly after midnight.
bool isResvanaAfterMidnightAvailable();
// Today, or yesterday as long as the night that began then can still be reserved.
QDate earliestCheckin();
// The check-in of an earlier search, or today if it has passed.
QDate possibleCheckin(QDate earlier);
