#pragma once

#include "Platform/MapView/MapCamera.h"

#include <QString>

#include <vector>

struct MapName
{
    QString text;
    MKMapPoint place;
    int minZoom; // from there on it is shown
};

// What cities are called in one language. Which names a map shows depends on its zoom alone, so none comes or goes
// while it is moved, and none ever lies on another one.
class MapNames
{
public:
    explicit MapNames(const QString &language);

    const QString &language() const { return language_; }
    std::vector<MapName> within(const MKMapRect &rect, int zoom) const;

private:
    void choose();

    const QString language_;
    std::vector<MapName> names_; // by the zoom from which they are shown
};
