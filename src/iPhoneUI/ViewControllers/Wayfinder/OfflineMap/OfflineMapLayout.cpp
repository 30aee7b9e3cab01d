/*
 * Arranges the offline map above its info panel, with the location button at the map's lower
 * leading corner and the zoom buttons at the trailing one. It needs map_ and info_ to exist, and
 * it sets locationButton_, whose image later shows the tracking mode. Taps end in
 * locationButtonTapped() or zoomBy(), together with the name of the event to report.
 */
#include "Platform/MapView/MKMapView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "iPhoneUI/ViewControllers/Wayfinder/MapButton.h"
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/OfflineMapInfoViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/OfflineMapViewController.h"

void OfflineMapViewController::layOutMap()
{
    constexpr double margin = 10;
    // Containment has a fixed order: the child is added first, then its view, and after that it is
    // told about its parent.
    addChildViewController(info_);
    locationButton_ = makeLocationButton();
    const auto zoom = makeZoomButtons();
    addFillingSubview(*view(), columnOf({map_, info_->view()}));
    addConstrainedSubviews(*view(), {locationButton_, zoom});
    info_->didMoveToParentViewController(this);
    // The lower edges are tied to the map and not to the whole view, so the buttons stay above the
    // panel whatever its height.
    activate({
        locationButton_->leading() == view()->leading() + margin,
        locationButton_->bottom() == map_->bottom() - margin,
        zoom->trailing() == view()->trailing() - margin,
        zoom->bottom() == map_->bottom() - margin,
    });
}

std::shared_ptr<UIButton> OfflineMapViewController::makeLocationButton()
{
    const auto button = makeMapButton("current_location");
    button->setImage(UIImage::named("wayfinder_location_button"));
    const auto addTaps = [&](int taps, const QString &event, MKUserTrackingMode mode) {
        // The event and the mode are copied, because the handler runs after this function has
        // returned.
        auto recognizer = std::make_shared<UITapGestureRecognizer>([=, this] { locationButtonTapped(event, mode); });
        recognizer->setNumberOfTapsRequired(taps);
        button->addGestureRecognizer(recognizer);
        return recognizer;
    };
    const auto single = addTaps(1, "pb_wayfinder_user_location_button_single_tap", MKUserTrackingMode::None);
    const auto twice = addTaps(2, "pb_wayfinder_user_location_button_double_tap", MKUserTrackingMode::Follow);
    const auto thrice =
        addTaps(3, "pb_wayfinder_user_location_button_triple_tap", MKUserTrackingMode::FollowWithHeading);
    // Three taps also contain a single and a double tap. The shorter gestures wait for the longer
    // ones to fail, so a triple tap triggers one action; in return, a single tap reacts with a
    // short delay.
    single->requireToFail(twice);
    single->requireToFail(thrice);
    twice->requireToFail(thrice);
    return button;
}

std::shared_ptr<UIView> OfflineMapViewController::makeZoomButtons()
{
    const auto zoomIn = makeMapButton("results_map_zoom_in");
    zoomIn->setTitle("+");
    zoomIn->onTap([this] { zoomBy(2, "pb_wayfinder_user_zoom_in"); });
    const auto zoomOut = makeMapButton("wayfinder_zoom_out");
    zoomOut->setTitle(QStringLiteral("−"));
    zoomOut->onTap([this] { zoomBy(0.5, "pb_wayfinder_user_zoom_out"); });
    return columnOf({zoomIn, zoomOut}, 5);
}
