#pragma once

#include "Platform/MapView/MKMapView.h"
#include "UI/Maps/Annotations/RZBasicHotelAnnotation.h"

// A plain property pin that shows an information bubble while it is selected. The map's delegate forwards to it.
class LocationInfoPopover : public Object
{
public:
    explicit LocationInfoPopover(MKMapView &map) : map_(map) {}

    // Replaces the pin on the map; null removes it.
    void setPin(const std::shared_ptr<RZBasicHotelAnnotation> &pin);
    void show(bool animated) { map_.selectAnnotation(pin_, animated); }

    // Null for other annotations.
    std::shared_ptr<MKAnnotationView> viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    void didAddAnnotationViews(const std::vector<std::shared_ptr<MKAnnotationView>> &views);
    void didSelect(const MKAnnotationView &view);
    void didDeselect(const MKAnnotationView &view);

private:
    void panToShow(const QRectF &frame);

    MKMapView &map_;
    std::shared_ptr<RZBasicHotelAnnotation> pin_;
    std::shared_ptr<RZBasicHotelAnnotation> bubble_; // null unless the pin is selected
    bool isAppearing_ = false;
};
