#pragma once

#include "Platform/MapView/MapCamera.h"

#include <QString>

#include <vector>

struct MapName
{
    QString text;
    MKMapPoint place;
    int minZoom; // the lowest zoom level at which it is shown
};

// City labels in one language. The set of labels depends only on the zoom level, so it is stable while panning, and
// labels never overlap.
class MapNames
{
public:
    explicit MapNames(const QString &language);

    const QString &language() const { return language_; }
    std::vector<MapName> within(const MKMapRect &rect, int zoom) const;

private:
    void choose();

    const QString language_;
    std::vector<MapName> names_; // sorted by minZoom
};
