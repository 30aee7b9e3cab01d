/*
 * Shows the options sheet of a results map and keeps a scale bar visible while the sheet is up.
 * show() measures the visible region for the scale and builds the sheet with this object as its
 * delegate, and the dismissal callback fades the bar out again. The two search actions come from
 * the caller, while the map type is switched here.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapOptions.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/MapView/MKMapView.h"
#include "UI/Maps/Controls/ScaleView.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/CustomActionSheet.h"
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapExperiment.h"

ResultsMapOptions::ResultsMapOptions(std::shared_ptr<MKMapView> mapView)
    : mapView_(std::move(mapView)), scaleView_(std::make_shared<ScaleView>(QRectF(20, 10, 280, 40)))
{
    // Transparent from the start, so the bar can sit in a view before show() fades it in.
    scaleView_->setAlpha(0);
}

void ResultsMapOptions::show(const Actions &actions)
{
    trackCustomGoal(1, newResultsMapExperiment);
    showScaleView();
    const bool isStandard = mapView_->mapType() == MKMapType::Standard;
    const auto sheet = std::make_shared<CustomActionSheet>(QString(), this);
    addButtons(*sheet,
               {{translatedStringForTag("zoom_original_region"), actions.goBack},
                {translatedStringForTag("search_in_view"), actions.searchHere},
                {isStandard ? translatedStringForTag("switch_to_satellite") : translatedStringForTag("switch_to_map"),
                 guarded(this, [this] { switchMapType(); })},
                {translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel}});
    sheet->showInView(*mapView_);
}

void ResultsMapOptions::switchMapType()
{
    // Read before the change, since the event below derives the new mode from the old one.
    const bool wasStandard = mapView_->mapType() == MKMapType::Standard;
    mapView_->setMapType(wasStandard ? MKMapType::Hybrid : MKMapType::Standard);
    EventLog::skrell(wasStandard ? "map_mode_set_to_satellite" : "map_mode_set_to_standard");
}

void ResultsMapOptions::showScaleView()
{
    // The height is measured along a meridian, where a degree is about 111 km: a latitudeDelta of
    // 0.09 gives roughly 10 km, which on a map 500 high makes 0.02 km per unit.
    const double heightInKilometres = haversineDistanceKm({0, 0}, {mapView_->region().span.latitudeDelta, 0});
    scaleView_->setDistancePerPixel(heightInKilometres / mapView_->bounds().height());
    fadeScaleView(1);
}

void ResultsMapOptions::fadeScaleView(double alpha)
{
    UIView::animate({.duration = 0.5, .curve = CAMediaTimingFunction::linear()}, [&] { scaleView_->setAlpha(alpha); });
}
