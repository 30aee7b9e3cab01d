#pragma once

#include <QString>

class HotelResults;
class Location;

// What the search form says about a search.

// Null asks for one.
QString destinationText(const Location *destination);
// How many properties there are to show.
QString searchButtonTitle(const HotelResults &results);
// While the traveller waits for the results.
QString waitingMessage(const Location &destination);
// Why there are none.
QString nothingFoundMessage(const Location &destination);
// Asks whether to search all the same.
QString inaccurateLocationMessage(const QString &address);
