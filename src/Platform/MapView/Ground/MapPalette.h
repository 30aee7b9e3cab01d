#pragma once

#include "Platform/MapServices/MapFeature.h"
#include "Platform/Maps/MKMapType.h"

#include <QColor>

#include <array>

// The colours of one map type.
struct MapPalette
{
    struct Colors
    {
        QColor fill;
        QColor edge = Qt::transparent; // an area's outline, a road's casing or a point's label
    };

    static const MapPalette &of(MKMapType type);
    const Colors &operator[](MapFeature::Kind kind) const { return features[kind]; }

    bool isPhotographic; // imitates aerial pictures
    QColor land;
    QColor beach;
    QColor border;
    QColor cityName;
    QColor streetName;
    QColor halo;
    std::array<Colors, MapFeature::kindCount> features;
};
