#pragma once

#include <QString>

class HotelResults;
class Location;

// The search form's texts.

// Null gives the placeholder prompt.
QString destinationText(const Location *destination);
// Includes the number of properties found.
QString searchButtonTitle(const HotelResults &results);
// The loading sheet's message.
QString waitingMessage(const Location &destination);
// Asks whether to search despite an inaccurate location.
QString inaccurateLocationMessage(const QString &address);
