#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QStringList>
#include <QUrl>
#include <QVariantMap>

// A city that has a guide, as listed by the server.
struct RZTravelGuideCity
{
    static RZTravelGuideCity fromDictionary(const QVariantMap &entry);

    QUrl cityImageURL() const;

    qint64 cityUFI = 0;
    QString cityName, cityNameEnglish;
    CLLocationCoordinate2D location;
    qint64 mapSize = 0, guideSize = 0; // in bytes
    QString cityPhotoPath;
    QStringList languages;
};
