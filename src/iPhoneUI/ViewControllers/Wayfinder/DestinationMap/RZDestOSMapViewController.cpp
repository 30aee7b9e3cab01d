/*
 * Shows one reserved property as a pin on a map, with a button that centres the user's position
 * and one for directions. Loading reports two events, fills the view with the map and puts the
 * buttons above it; the pin follows if the property has a location. The directions button and a
 * tap on the pin both lead to goToDirections(), which reports where it was started, hands over to
 * PlanRouteController and reports the outcome.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/DestinationMap/RZDestOSMapViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/MapView/MKPinAnnotationView.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPhoneUI/ViewControllers/Wayfinder/MapButton.h"
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/PlanRouteController.h"

static const QString tappedEvent = QStringLiteral("destination_os_view_tapped");

// No value means that no application was opened, which is reported as a cancel. A value other than
// Google counts as Apple.
static QString outcomeOf(std::optional<MapsApplication> opened)
{
    if (!opened)
        return "In-app map directions cancel";
    return opened == MapsApplication::Google ? "In-app map directions Google" : "In-app map directions Apple";
}

// Base classes are initialized before members, so the id is read while the parameter still holds
// the reservation; the move into resvana_ comes later. The pointer must not be null.
RZDestOSMapViewController::RZDestOSMapViewController(std::shared_ptr<RZCompletedResvana> resvana)
    : StayScreen(resvana->resvana_id), resvana_(std::move(resvana)), mapView_(std::make_shared<MKMapView>())
{
    showTranslation(*this, "ios_pb_myres_property_location");
    setEdgesForExtendedLayout({});
}

void RZDestOSMapViewController::viewDidLoad()
{
    const bool hasGoogleMaps = PlanRouteController::isGoogleMapsInstalled();
    RZDestinationOSAnalytics::trackEvent("destination_os_inapp_map_opened", *resvana_, QVariantMap(), 1);
    RZDestinationOSAnalytics::trackEvent("Google Maps Installed", *resvana_, {{"Google Maps Installed", hasGoogleMaps}},
                                         hasGoogleMaps);
    // Set before showHotel() adds the annotation, because the pin's view comes from the delegate.
    mapView_->setDelegate(this);
    mapView_->setShowsUserLocation(true);
    addFillingSubview(*view(), mapView_);
    addButtons();
    showHotel();
}

void RZDestOSMapViewController::addButtons()
{
    constexpr double margin = 20;
    const auto directions = std::make_shared<UIButton>();
    showTranslation(*directions, "pb_wayfinder_title");
    directions->titleLabel()->setFont(resvanaSubtitle());
    directions->setTitleColor(resvanaBrightBlueColor());
    directions->setBackgroundColor(Qt::white);
    directions->setContentEdgeInsets({0, 12.5, 0, 12.5});
    drawRoundedBounds(*directions, 6, 1, resvanaGrayColor04());
    directions->onTap([this] { goToDirections("In-app map directions button"); });

    const auto location = makeMapButton("current_location");
    location->setImage(UIImage::named("wayfinder_location_button"));
    location->onTap([this] { showOwnPosition(); });
    addConstrainedSubviews(*view(), {directions, location});
    // Only the height of the directions button is fixed; its width follows from the title and the
    // insets. The location button already has its size from makeMapButton().
    activate({directions->centerX() == view()->centerX(), directions->height() == 44,
              directions->bottom() == view()->bottom() - margin, location->trailing() == view()->trailing() - margin,
              location->centerY() == directions->centerY()});
}

void RZDestOSMapViewController::showHotel()
{
    // In degrees, for both directions. From north to south, 0.03 degrees are about 3.3 km.
    constexpr double span = 0.03;
    const auto &hotel = resvana_->hotel;
    // Must come before hotel is dereferenced below. Without a location, the map keeps its initial
    // region and gets no pin.
    if (!hasLocation(orEmpty(hotel)))
        return;
    const auto annotation = std::make_shared<HotelAnnotation>(hotel);
    mapView_->setRegion({hotel->location, {span, span}}, true);
    mapView_->addAnnotation(annotation);
}

std::shared_ptr<MKAnnotationView>
RZDestOSMapViewController::mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation)
{
    // Null leaves the view to the map, so the user's position keeps its standard look.
    if (!dynamic_cast<HotelAnnotation *>(annotation.get()))
        return nullptr;
    const auto pin = std::make_shared<MKPinAnnotationView>(annotation, "hotelAnnotationView");
    pin->setCanShowCallout(true);
    pin->setAnimatesDrop(true);
    pin->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>([this] { goToDirections("In-app map directions pin"); }));
    return pin;
}

void RZDestOSMapViewController::mapViewDidAddAnnotationViews(MKMapView &map, const AnnotationViews &views)
{
    // Opens the callout as soon as the pin is on the map, without waiting for a tap.
    for (const auto &view : views) {
        if (view->canShowCallout())
            map.selectAnnotation(view->annotation(), true);
    }
}

void RZDestOSMapViewController::showOwnPosition()
{
    // Keeps the current span, so the map moves without zooming. While the position is unknown, a
    // tap changes nothing.
    if (const auto &user = mapView_->userLocation())
        mapView_->setRegion({user->coordinate(), mapView_->region().span}, true);
}

void RZDestOSMapViewController::goToDirections(const QString &entryPoint)
{
    RZDestinationOSAnalytics::trackEvent(tappedEvent, *resvana_, entryPoint);
    if (!resvana_->hotel)
        return;
    // The callback holds the reservation instead of this, so the outcome can still be reported
    // after the screen has gone.
    PlanRouteController(resvana_->hotel, *this, {})
        .planRouteFromCurrentLocationWithRealCompletion([resvana = resvana_](std::optional<MapsApplication> opened) {
            RZDestinationOSAnalytics::trackEvent(tappedEvent, *resvana, outcomeOf(opened));
        });
}
