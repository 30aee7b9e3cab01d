/*
 * Declares the results map and the interface through which it reports taps and searches.
 * setupAnnotations() and resetMap() switch the hotel pins on and off as searches end and begin,
 * and setHotelsInTableView() decides which of them carry a number. The private methods share the
 * two annotation lists, the mode and the set of pins now on the map.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Maps/Overlays/SelectedMapArea.h"
#include "iPadUI/ResultsMap/MapRectangleSelection.h"

#include <set>

class DestinationAnnotation;
class ScaleView;
class UIActivityIndicatorView;

class HotelMapViewDelegate
{
public:
    virtual ~HotelMapViewDelegate() = default;
    // Null when the pin was deselected.
    virtual void hotelMapViewDidSelectHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    virtual void hotelMapViewShouldShowHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    // Sent when the user taps the search button of a marked rectangle.
    virtual void shouldSearchRegion(const MKCoordinateRegion &region) = 0;
};

// The tablet's results map. It has a pin for each result, numbered while its row is in sight, and for the other
// properties in the visible area.
class NewHotelMapView : public MKMapView, public MKMapViewDelegate
{
public:
    NewHotelMapView();
    ~NewHotelMapView() override;

    // The delegate is held weakly, so the map tests that it is still there before each call.
    void setResvanaDelegate(Weak<HotelMapViewDelegate> delegate) { resvanaDelegate_ = std::move(delegate); }

    // Removes the property pins until the next setupAnnotations().
    void resetMap();
    // Shows the current results, and moves to them if they cover another region than before.
    void setupAnnotations();
    void updateMapRegion();
    void setHotelsInTableView(const std::vector<std::shared_ptr<Hotel>> &hotels);
    void selectMapArea(const std::vector<MKMapPoint> &outline) { selectedArea_.show(outline, *this); }
    void languageChanged() { rectangle_.updateTitles(); }

    void layoutSubviews() override;

private:
    // In Reset there are no hotel pins, and moving the map changes nothing about that. In Settling
    // they are still off, but an update is due that shows them. In PinsShown both lists are on the
    // map.
    enum class Mode { Reset, Settling, PinsShown };

    void setMode(Mode mode);
    void updateAnnotationsTimed();
    void updateAnnotations();
    void mapHotelsChanged();
    void showCurrentAnnotations();
    MKCoordinateRegion regionOfResults() const;
    void showDestination();
    void updatePin(const HotelAnnotation &annotation);
    void updatePin(MKAnnotationView &view, const HotelAnnotation &annotation);
    void updateAllPins();
    void updateLoadingIndicator();
    void visibleRegionChanged();

    void mapViewRegionDidChange(MKMapView &, bool) override;
    std::shared_ptr<MKAnnotationView> mapViewViewForAnnotation(MKMapView &,
                                                               const std::shared_ptr<MKAnnotation> &) override;
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &) override;
    void mapViewDidSelectAnnotationView(MKMapView &, MKAnnotationView &view) override;
    void mapViewDidDeselectAnnotationView(MKMapView &, MKAnnotationView &view) override;
    void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view, UIControl &) override;

    Weak<HotelMapViewDelegate> resvanaDelegate_;
    Mode mapMode_ = Mode::Reset;
    // The results themselves, and the hotels that HotelResults holds for the map.
    HotelAnnotations hotelAnnotations_, geoHotelAnnotations_;
    // The hotel pins now on the map, against which showCurrentAnnotations() compares the two
    // lists.
    std::set<std::shared_ptr<HotelAnnotation>> currentAnnotations_;
    std::shared_ptr<DestinationAnnotation> destinationPoint_;
    std::set<qint64> idsOfHotelsVisibleInTableView_;
    // The region of the last setupAnnotations(), empty before the first. resetMap() keeps it, so a
    // new search that covers the same region does not move the map.
    std::optional<MKCoordinateRegion> relevantRegion_;
    bool useSmallPins_ = false;
    QSizeF laidOutSize_;

    SelectedMapArea selectedArea_;
    const std::shared_ptr<ScaleView> scaleView_;
    const std::shared_ptr<UIActivityIndicatorView> loadingAnnotationsIndicator_;
    MapRectangleSelection rectangle_;
    // Declared last, together with changes_, so that both are destroyed before the members their
    // callbacks use.
    Subscription updateTimer_;
    Subscriptions changes_;
};
