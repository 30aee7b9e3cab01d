#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapPins.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "UI/Maps/Annotations/ClusterAnnotation.h"
#include "UI/Maps/Annotations/DestinationAnnotation.h"
#include "UI/Maps/Pins/HotelPins.h"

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
    if (!selectedAnnotation_)
        mapView_.deselectAnnotation(previous, false);
    updateViewForAnnotation(selectedAnnotation_.get());
    updateViewForAnnotation(previous.get());
}

void ResultsMapPins::refreshViews() const
{
    for (const auto &annotation : currentAnnotations_)
        updateViewForAnnotation(annotation.get());
}

static std::shared_ptr<MKAnnotationView> makeClusterView(const QString &identifier)
{
    const auto zoom = std::make_shared<UIButton>(QRectF(0, 0, 44, 35));
    zoom->setImage(UIImage::named("btn_zoom"));
    zoom->setAccessibilityLabel(translatedStringForTag("results_map_zoom_in"));
    const auto view = std::make_shared<MKAnnotationView>(nullptr, identifier);
    view->setCanShowCallout(true);
    view->setRightCalloutAccessoryView(zoom);
    return view;
}

std::shared_ptr<MKAnnotationView> ResultsMapPins::makeHotelView(const QString &identifier) const
{
    const auto view = std::make_shared<HotelAnnotationView>(nullptr, identifier);
    view->setDelegate(delegate_);
    return view;
}

std::shared_ptr<MKAnnotationView>
ResultsMapPins::viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation) const
{
    const bool isHotel = dynamic_cast<HotelAnnotation *>(annotation.get());
    if (!isHotel && !dynamic_cast<ClusterAnnotation *>(annotation.get()))
        return nullptr; // the map's default for the destination is a red pin with a callout
    const QString identifier = isHotel ? "identifier1" : "identifier3";
    auto view = mapView_.dequeueReusableAnnotationView(identifier);
    if (!view)
        view = isHotel ? makeHotelView(identifier) : makeClusterView(identifier);
    view->setAnnotation(annotation);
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
    if (const auto cluster = std::dynamic_pointer_cast<ClusterAnnotation>(view.annotation()))
        return showClusterPin(view, cluster->type(), cluster->hotelCount());
    const auto annotation = std::static_pointer_cast<HotelAnnotation>(view.annotation());
    const Hotel &hotel = *annotation->hotel();
    const bool isSelected = annotation == selectedAnnotation_;
    showPin(view,
            annotation->isRelevant() ? resultPin(hotel, HotelResults::instance().indexOfHotel(hotel), isSelected)
                                     : areaPin(hotel, isSelected));
}
