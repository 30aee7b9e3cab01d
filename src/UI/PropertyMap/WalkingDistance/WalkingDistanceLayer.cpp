/*
 * Owns one overlay and its labels, and replaces them together. The map gets the overlay and labels
 * from showAround and then asks for their renderer and views through the two factory methods.
 * Visibility depends on the zoom: new views and renderers take it when they are made, and
 * regionDidChange updates those that already exist.
 */
#include "UI/PropertyMap/WalkingDistance/WalkingDistanceLayer.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceFromHotelOverlayRenderer.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceTimePointAnnotation.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceTimePointAnnotationView.h"

static std::vector<RZWalkingDistanceTimePoint> walkingTimes()
{
    // The radii come to 300 × 0.97 = 291 m and 900 × 0.83 = 747 m.
    return {{300, 0.97, resvanaGreenColor(), translatedStringForTag("ios_property_map_walking_time_5")},
            {900, 0.83, resvanaOrangeColor(), translatedStringForTag("ios_property_map_walking_time_15")}};
}

void WalkingDistanceLayer::showAround(const std::shared_ptr<const Hotel> &hotel)
{
    // The members are emptied along with the map, so a null property leaves nothing behind.
    map_.removeOverlay(std::exchange(overlay_, nullptr));
    map_.removeAnnotations(std::exchange(labels_, {}));
    if (!hotel)
        return;
    overlay_ = std::make_shared<RZWalkingDistanceFromHotelOverlay>(hotel, walkingTimes());
    for (const RZWalkingDistanceTimePoint &point : overlay_->timePoints())
        labels_.push_back(std::make_shared<RZWalkingDistanceTimePointAnnotation>(hotel, point));
    // overlay_ is already set here, because rendererForOverlay compares against it when the map
    // asks.
    map_.addOverlay(overlay_);
    map_.addAnnotations(labels_);
}

void WalkingDistanceLayer::reveal(bool animated)
{
    if (!overlay_)
        return;
    const MKMapRect rect = map_.mapRectThatFits(overlay_->boundingMapRect());
    // Circles that are already in full view leave the map where it is.
    if (!MKMapRectContainsRect(map_.visibleMapRect(), rect))
        map_.setVisibleMapRect(rect, {20, 20, 20, 20}, animated);
    regionDidChange(); // the first layout doesn't report it
}

bool WalkingDistanceLayer::isHidden() const
{
    constexpr double widestLatitudeSpan = 0.05;
    // About 5.5 km from north to south, against some 1.5 km across the larger circle.
    return map_.region().span.latitudeDelta > widestLatitudeSpan;
}

void WalkingDistanceLayer::regionDidChange()
{
    for (const auto &label : labels_) {
        // A label may have no view at the moment. It gets its state in viewForAnnotation later.
        if (const auto view = map_.viewForAnnotation(label.get()))
            view->setHidden(isHidden());
    }
    const auto renderer = map_.rendererForOverlay(overlay_.get());
    // The cast also gives null when there is no renderer yet.
    if (const auto circles = std::dynamic_pointer_cast<RZWalkingDistanceFromHotelOverlayRenderer>(renderer))
        circles->setHidden(isHidden());
}

std::shared_ptr<MKAnnotationView>
WalkingDistanceLayer::viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    if (!std::dynamic_pointer_cast<RZWalkingDistanceTimePointAnnotation>(annotation))
        return nullptr;
    const auto view = map_.reusableAnnotationView<RZWalkingDistanceTimePointAnnotationView>(
        annotation, "RZWalkingDistanceTimePointAnnotationView");
    // A reused view may still carry the state of its earlier use.
    view->setHidden(isHidden());
    return view;
}

std::shared_ptr<MKOverlayRenderer>
WalkingDistanceLayer::rendererForOverlay(const std::shared_ptr<MKOverlay> &overlay) const
{
    if (overlay != overlay_)
        return nullptr;
    const auto renderer = std::make_shared<RZWalkingDistanceFromHotelOverlayRenderer>(overlay_);
    renderer->setHidden(isHidden());
    return renderer;
}
