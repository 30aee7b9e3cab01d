#pragma once

#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/PropertyMap/LocationInfo/LocationInfoPopover.h"
#include "UI/PropertyMap/WalkingDistance/WalkingDistanceLayer.h"

class AddressDirectionsLayer;

// Decides what the map of one property shows: its pin, walking distances, and the way from a searched address.
class HotelMapManager : public Object, public MKMapViewDelegate
{
public:
    HotelMapManager();

    // The owner places it and sets its options and region, but not its delegate.
    const std::shared_ptr<MKMapView> &mapView() const { return mapView_; }
    // Off by default.
    void setMapInteractionAllowed(bool allowed);
    void setMapRegionDidChangeBlock(std::function<void(bool animated)> block) { regionDidChange_ = std::move(block); }

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    void setHotel(std::shared_ptr<Hotel> hotel);
    void centerMapOnHotelCoordinate(double spanDelta, bool animated);
    // Call it on each appearance of the map.
    void viewDidAppear(bool animated);

    // The property's callout
    void setHotelAnnotationCanShowCallout(bool can);
    // Keeps the pin selected.
    void setHotelAnnotationShouldShowCallout(bool should);
    void setHotelAnnotationShowsAccessoryButton(bool shows);
    void setHotelAnnotationCalloutAccessoryButtonTappedBlock(std::function<void()> block)
    {
        accessoryTapped_ = std::move(block);
    }
    void selectAnnotationForHotel(const Hotel &hotel);

    // A plain pin that opens a bubble about the location when it is selected.
    void setHotelPinAnnotation(const std::shared_ptr<RZBasicHotelAnnotation> &pin) { popover_.setPin(pin); }
    void showLocationInfoPopover(bool animated) { popover_.show(animated); }

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation) override;
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override;
    void mapViewDidAddAnnotationViews(MKMapView &,
                                      const std::vector<std::shared_ptr<MKAnnotationView>> &views) override;
    void mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &view) override { popover_.didSelect(view); }
    void mapViewDidDeselectAnnotationView(MKMapView &, MKAnnotationView &view) override { popover_.didDeselect(view); }
    void mapViewRegionDidChange(MKMapView &, bool animated) override;
    void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &, UIControl &) override;

private:
    void recreateHotelAnnotation();
    void configureAddressDirections();
    void fitLocationMapToAnnotations();
    std::shared_ptr<MKAnnotationView> makeHotelAnnotationView();

    const std::shared_ptr<MKMapView> mapView_ = std::make_shared<MKMapView>();
    const bool showsWalkingDistances_;
    WalkingDistanceLayer walkingDistances_{*mapView_};
    LocationInfoPopover popover_{*mapView_};
    std::shared_ptr<AddressDirectionsLayer> directions_;

    std::shared_ptr<Hotel> hotel_;
    std::shared_ptr<HotelAnnotation> hotelAnnotation_;
    bool canShowCallout_ = false;
    bool shouldShowCallout_ = false;
    bool showsAccessoryButton_ = false;
    std::function<void()> accessoryTapped_;
    std::function<void(bool)> regionDidChange_;
};
