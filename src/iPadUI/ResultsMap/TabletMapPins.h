#pragma once

#include <memory>
#include <optional>

class HotelAnnotation;
class MKAnnotation;
class MKAnnotationView;
class MKMapView;

// The pins of the tablet's results map.

struct TabletPinState
{
    bool isSelected = false;
    bool isSmall = false;
    std::optional<size_t> listIndex = {}; // set while the property's row is in sight
};

// Null for annotations that get the map's default view.
std::shared_ptr<MKAnnotationView> dequeueTabletPin(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation);
void configureTabletPin(MKAnnotationView &view, const HotelAnnotation &annotation, const TabletPinState &state);
