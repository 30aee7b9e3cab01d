#pragma once

#include "UI/Navigation/Router.h"

#include <QDate>
#include <QString>

#include <optional>

class Location;
enum class HotelSortType;

// Returns to the start screen and opens the destination picker with the text typed in.
struct DestinationPickerRoute
{
    QString text;
};

// Returns to the start screen and searches there, with the current dates and guests.
struct SearchLocationRoute
{
    std::shared_ptr<const Location> location;
    std::optional<HotelSortType> sortType = {};
};

// A screen for one destination, which takes the start screen's place until it closes.
struct LandingPageRoute
{
    std::shared_ptr<const Location> location;
    QDate checkin = {};    // null keeps the current dates
    bool isPushed = false; // onto the caller's stack instead
};

// Repeats the start screen's search with other dates. The caller closes its own screen first.
struct ChangeSearchDatesRoute
{
    QDate checkin;
    QDate checkout;
};

// The results of the latest search.
struct HotelResultsRoute
{
};
