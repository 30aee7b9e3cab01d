#pragma once

#include <QString>

enum class RoomRequestType { MealPlan, ExtraBed, BedSize, Parking, CheckInOutTimes };

// One choice in a request for a room: a meal, a bed size, an age group or a number of parking places.
struct RZSpecialRequestOption
{
    enum class Subtype { Breakfast, Lunch, Dinner, AdultBed, ChildBed };

    QString name; // what the server is sent
    QString titleString = {};
    Subtype requestSubtype = {};
    QString additionalInfo = {}; // a meal's price, or a child's age
    bool isIncluded = false;     // part of the reservation already
    bool isAvailable = true;
    bool isSelected = false;

    const QString &title() const { return titleString.isEmpty() ? name : titleString; }
};

using RequestOptions = std::vector<RZSpecialRequestOption>;
