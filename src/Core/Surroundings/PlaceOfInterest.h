#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QVariantMap>

#include <optional>

// A place near a property.
struct PlaceOfInterest
{
    // The groups that the application tells apart; the server has more.
    enum Group : qint64 { NoGroup = -1, RailwayStation = 2, MetroStation = 3, Airport = 55 };

    // Nullopt for a record without a name or coordinates.
    static std::optional<PlaceOfInterest> fromRemoteDictionary(const QVariantMap &record);

    double destinationScore = -1;
    qint64 groupID = NoGroup;
    QString group;
    QString placeName, placeDescription;
    CLLocationCoordinate2D location;
};
