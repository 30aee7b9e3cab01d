#pragma once

#include <QString>
#include <QUrl>

#include <memory>
#include <vector>

class Location;

// Pushes the places of an inspiration theme.
struct ThemeRoute
{
    QString id, title;
    QUrl photo = {};
    int month = 0; // that the theme is about, if any
};

// Pushes a place that the user may want to travel to, with its months and sights.
struct CityPageRoute
{
    std::shared_ptr<const Location> city;
    QString themeId = {}; // the theme under which the user found it
    QUrl photo = {};      // shown until the page is loaded
    std::vector<std::shared_ptr<const Location>> similarPlaces = {};
    int month = 0; // shown first; 0 for that of the current stay
};

// Pushes the user's favourite destinations.
struct DestinationFavoritesRoute
{
};
