/*
 * Mediates between a results map and its annotations: callers say which pins should exist and
 * which hotel is selected, and the map is changed to match. When a view is requested,
 * viewForAnnotation() picks a hotel or a cluster view, and both are drawn by updateView() from the
 * current selection and results. Later changes go through the same updateView(), for annotations
 * that have a view at that moment.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapPins.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Maps/Annotations/ClusterAnnotation.h"
#include "UI/Maps/Annotations/DestinationAnnotation.h"
#include "UI/Maps/Pins/HotelPins.h"

// Both lists must be sorted in the same order, because set_difference walks them side by side.
// With sorted {A, B, C} and others {B, D} the result is {A, C}.
static MKMapView::Annotations withoutAnnotations(const MKMapView::Annotations &sorted,
                                                 const MKMapView::Annotations &others)
{
    MKMapView::Annotations rest;
    std::ranges::set_difference(sorted, others, std::back_inserter(rest));
    return rest;
}

void ResultsMapPins::setCurrentAnnotations(MKMapView::Annotations annotations)
{
    std::ranges::sort(annotations);
    // The old list was sorted by the call that stored it, so both are ready for the two
    // differences. Going from {A, B} to {B, C} removes A, adds C and leaves B on the map.
    const MKMapView::Annotations previous = std::exchange(currentAnnotations_, std::move(annotations));
    mapView_.removeAnnotations(withoutAnnotations(previous, currentAnnotations_));
    mapView_.addAnnotations(withoutAnnotations(currentAnnotations_, previous));
}

void ResultsMapPins::setDestinationPoint(std::shared_ptr<DestinationAnnotation> annotation)
{
    mapView_.removeAnnotation(std::exchange(destinationPoint_, std::move(annotation)));
    mapView_.addAnnotation(destinationPoint_);
}

void ResultsMapPins::setSelectedAnnotation(std::shared_ptr<HotelAnnotation> annotation)
{
    const auto previous = std::exchange(selectedAnnotation_, std::move(annotation));
    // Moving straight to another pin skips this; the map is told to deselect when the selection is
    // cleared.
    if (!selectedAnnotation_)
        mapView_.deselectAnnotation(previous, false);
    // Both pins are redrawn after the exchange, as updateView() compares each one with
    // selectedAnnotation_.
    updateViewForAnnotation(selectedAnnotation_.get());
    updateViewForAnnotation(previous.get());
}

void ResultsMapPins::refreshViews() const
{
    for (const auto &annotation : currentAnnotations_)
        updateViewForAnnotation(annotation.get());
}

std::shared_ptr<MKAnnotationView>
ResultsMapPins::viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation) const
{
    if (std::dynamic_pointer_cast<HotelAnnotation>(annotation))
        return hotelView(annotation);
    if (std::dynamic_pointer_cast<ClusterAnnotation>(annotation))
        return clusterView(annotation);
    return nullptr; // the map's default for the destination is a red pin with a callout
}

std::shared_ptr<MKAnnotationView> ResultsMapPins::hotelView(const std::shared_ptr<MKAnnotation> &annotation) const
{
    const auto view = mapView_.reusableAnnotationView<HotelAnnotationView>(annotation, "identifier1");
    view->setDelegate(delegate_);
    // A reused view may still show another hotel, so it is drawn anew.
    updateView(*view);
    return view;
}

std::shared_ptr<MKAnnotationView> ResultsMapPins::clusterView(const std::shared_ptr<MKAnnotation> &annotation) const
{
    const auto zoom = std::make_shared<UIButton>(QRectF(0, 0, 44, 35));
    zoom->setImage(UIImage::named("btn_zoom"));
    setAccessibilityText(*zoom, "results_map_zoom_in");
    const auto view = mapView_.reusableAnnotationView(annotation, "identifier3");
    view->setCanShowCallout(true);
    view->setRightCalloutAccessoryView(zoom);
    view->setZPriority(1); // the destination's pin would cover the number
    updateView(*view);
    return view;
}

void ResultsMapPins::updateViewForAnnotation(const MKAnnotation *annotation) const
{
    if (const auto view = mapView_.viewForAnnotation(annotation))
        updateView(*view);
}

void ResultsMapPins::updateView(MKAnnotationView &view) const
{
    // Clusters have to leave here, because the unchecked cast below takes what remains for a hotel
    // annotation.
    if (const auto cluster = std::dynamic_pointer_cast<ClusterAnnotation>(view.annotation()))
        return showClusterPin(view, cluster->type(), cluster->hotelCount());
    const auto annotation = std::static_pointer_cast<HotelAnnotation>(view.annotation());
    const Hotel &hotel = *annotation->hotel();
    const bool isSelected = annotation == selectedAnnotation_;
    showPin(view,
            annotation->isRelevant() ? resultPin(hotel, HotelResults::instance().indexOfHotel(hotel), isSelected)
                                     : areaPin(hotel, isSelected));
}
