#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QVariantMap>

// A place as a geocoding service describes it.
struct GeocoderLocation
{
    QString title;
    QString subTitle;
    QString countryCode; // lower case
    CLLocationCoordinate2D coordinate;

    static GeocoderLocation withDictionary(const QVariantMap &entry);
};
