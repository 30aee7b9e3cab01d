/*
 * Lets the user draw an area on a map and stores it in the map-area filter. A drag passes through
 * handlePan(), which collects points in path_ and has only the new piece redrawn. At the end
 * finishStroke() gives the points to the filter, and hotelFilterDidChange() brings pins, area,
 * hint and buttons in line with it. The delegate hears of the result only through the two bar
 * buttons.
 */
#include "iPadUI/DrawOnMap/RZDrawOnMapViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/HotelFilterMapArea.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Maps/Controls/RZMapSwitchView.h"
#include "iPadUI/DrawOnMap/MapPathView.h"

#include <QLineF>

// The filter belongs to the shared results, so edits take effect there at once. The cast relies on
// the MapArea type always yielding a HotelFilterMapArea.
RZDrawOnMapViewController::RZDrawOnMapViewController(Mode mode, HotelAnnotations annotations,
                                                     const MKCoordinateRegion &region)
    : modeSwitchView_(std::make_shared<RZMapSwitchView>()),
      hintLabel_(styledLabel(resvanaSystemSeventeen(), Qt::white, 0)),
      hotelFilter_(static_cast<HotelFilterMapArea &>(HotelResults::instance().filterForType(HotelFilterType::MapArea))),
      mode_(mode), annotations_(annotations.begin(), annotations.end()), path_(std::make_shared<MapPath>()),
      pathView_(std::make_shared<MapPathView>(path_, resvanaBrightBlueColor()))
{
    pathView_->setAlpha(0.8);
    mapView_->setDelegate(this);
    mapView_->setShowsPointsOfInterest(false);
    mapView_->setRegion(region);
}

void RZDrawOnMapViewController::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    setEdgesForExtendedLayout({});
    buildLayout();

    const auto pan = std::make_shared<UIPanGestureRecognizer>();
    // Only one finger draws.
    pan->setMaximumNumberOfTouches(1);
    // Captures a plain pointer, as a shared one would make the recognizer own itself through its
    // action.
    pan->addAction(guarded(this, [this, pan = pan.get()] { handlePan(*pan); }));
    touchThiefView_->addGestureRecognizer(pan);
    // The option's index is the mode's value; without a selection it falls back to 0, Draw.
    modeSwitchView_->on(ValueChanged, guarded(this, [this] { setMode(Mode(modeSwitchView_->mode().value_or(0))); }));

    updateLocalizations();
    // Called directly, because setMode() does nothing for an unchanged mode and the touch view
    // still has to be shown or hidden.
    modeDidChange();
}

void RZDrawOnMapViewController::buildLayout()
{
    hintLabel_->setTextAlignment(TextAlignment::Center);
    hintBackground_->setBackgroundColor(QColor(0, 0, 0, 170));
    hintBackground_->layer()->setCornerRadius(4);
    // Touches on the hint go through to the view below, so a stroke can start there.
    hintBackground_->setUserInteractionEnabled(false);
    addFillingSubview(*hintBackground_, hintLabel_, {12, 20, 12, 20});

    addFillingSubview(*view(), mapView_);
    // Lies above the map to catch the drags, but below the hint and the switch added next, or the
    // switch couldn't be tapped.
    addFillingSubview(*view(), touchThiefView_);
    addConstrainedSubviews(*view(), {hintBackground_, modeSwitchView_});
    activate({
        hintBackground_->top() == view()->top() + 20,
        hintBackground_->centerX() == view()->centerX(),
        hintBackground_->width() <= view()->width() - 40,
        modeSwitchView_->bottom() == view()->bottom() - 24,
        modeSwitchView_->centerX() == view()->centerX(),
    });
}

void RZDrawOnMapViewController::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    // Paired with endEditing() in viewWillDisappear().
    hotelFilter_.beginEditing();
    hotelFilterDidChange();
}

void RZDrawOnMapViewController::viewWillDisappear(bool animated)
{
    IPadViewController::viewWillDisappear(animated);
    hotelFilter_.endEditing();
}

void RZDrawOnMapViewController::languageDidChange()
{
    IPadViewController::languageDidChange();
    updateLocalizations();
}

void RZDrawOnMapViewController::updateLocalizations()
{
    setSpokenTitle(*this, translatedStringForTag("draw_button"));
    // Options must be added in the order of Mode, Draw as 0 and Move as 1. The selection is set
    // again afterwards, since the options are new.
    modeSwitchView_->removeAllOptions();
    modeSwitchView_->addOption(translatedStringForTag("map_draw_mode_button"), UIImage::named("mapsDrawIconBlue"),
                               UIImage::named("mapsDrawIcon"));
    modeSwitchView_->addOption(translatedStringForTag("map_move_mode_button"), UIImage::named("mapsMoveIconBlue"),
                               UIImage::named("mapsMoveIconWhite"));
    modeSwitchView_->setMode(size_t(mode_));
    showTranslation(*hintLabel_, "draw_to_search_hint");
    updateBarButtons();
}

// Modes

void RZDrawOnMapViewController::setMode(Mode mode)
{
    // Before the view is loaded the mode is only stored, and viewDidLoad() applies it later. An
    // equal mode ends here, so setting the switch can't cause a loop.
    if (std::exchange(mode_, mode) != mode && isViewLoaded())
        modeDidChange();
}

void RZDrawOnMapViewController::modeDidChange()
{
    GoogleAnalyticsHelper::trackEvent("tap", "map_filter_event", "map_filter_mode", int(mode_));
    modeSwitchView_->setMode(size_t(mode_));
    // When hidden, the view no longer catches drags and they reach the map.
    touchThiefView_->setHidden(mode_ == Mode::Move);
}

// Drawing

void RZDrawOnMapViewController::handlePan(const UIPanGestureRecognizer &pan)
{
    switch (pan.state()) {
    case UIGestureState::Began:
        resetPath();
        mapView_->addOverlay(path_);
        // The start is only remembered for measuring. The path gets its first point once the
        // finger is far enough away.
        lastPoint_ = pan.locationIn(mapView_.get());
        break;
    case UIGestureState::Changed: addPoint(pan.locationIn(mapView_.get())); break;
    case UIGestureState::Ended: finishStroke(); break;
    // The filter isn't touched, so the earlier area remains.
    case UIGestureState::Cancelled: resetPath(); break;
    default: break;
    }
}

void RZDrawOnMapViewController::addPoint(const QPointF &point)
{
    constexpr double shortestStep = 10;
    // Drops tiny steps: a move by (6, 7) is about 9.2 long and ignored, one by (6, 8) is exactly
    // 10 and kept. A dropped point leaves lastPoint_ alone, so slow movement adds up until it
    // counts.
    if (QLineF(lastPoint_, point).length() < shortestStep)
        return;
    lastPoint_ = point;
    const MKMapRect segment = path_->addPoint(MKMapPointForCoordinate(mapView_->coordinateAtPoint(point)));
    // The first point has no segment to draw yet.
    if (MKMapRectIsNull(segment))
        return;
    // The quotient is screen points per map point. A view 800 wide showing 8000 map points gives
    // 0.1, so the line is 100 map points wide, which is 10 on the screen.
    const double lineWidth =
        MapPathView::lineWidthForZoomScale(mapView_->bounds().width() / mapView_->visibleMapRect().width);
    // The negative inset enlarges the rectangle by a line width on each side; otherwise the thick
    // line and its round ends would be cut off.
    pathView_->setNeedsDisplayInMapRect(MKMapRectInset(segment, -lineWidth, -lineWidth));
}

// A stroke that encloses nothing keeps the earlier area.
void RZDrawOnMapViewController::finishStroke()
{
    // Fewer than three points can't enclose an area.
    if (path_->points().size() >= 3) {
        hotelFilter_.setPolygon(path_->points());
        hotelFilterDidChange();
    }
    // Follows setPolygon() because it clears the points. From here on area_ shows the result in
    // place of the stroke.
    resetPath();
}

void RZDrawOnMapViewController::resetPath()
{
    path_->reset();
    mapView_->removeOverlay(path_);
}

// The area

void RZDrawOnMapViewController::hotelFilterDidChange()
{
    // Adding the pins anew makes the map ask for their views again, which updates their opacity
    // for the new area.
    mapView_->removeAnnotations(annotations_);
    mapView_->addAnnotations(annotations_);
    area_.show(hotelFilter_.polygon(), *mapView_);
    hintBackground_->setHidden(hotelFilter_.isFiltering());
    updateBarButtons();
}

void RZDrawOnMapViewController::updateBarButtons()
{
    const auto cancelItem = cancelBarButton(guarded(this, [this] { cancel(); }));
    const auto applyItem = barButton("apply_button", guarded(this, [this] { apply(); }), UIBarButtonItemStyle::Done);
    navigationItem(*this).setLeftBarButtonItem(cancelItem);
    // There is nothing to apply without an area, so the button is missing until one exists.
    navigationItem(*this).setRightBarButtonItem(hotelFilter_.isFiltering() ? applyItem : nullptr);
}

void RZDrawOnMapViewController::apply()
{
    // The filter already has the area, so this only reports it. The delegate is held weakly and
    // may be gone.
    if (delegate_)
        delegate_->drawOnMapViewControllerDidSelectArea(*this, hotelFilter_.polygon());
}

void RZDrawOnMapViewController::cancel()
{
    // Also discards an area from before this screen was opened. The reset comes first, so the
    // delegate finds the filter empty.
    hotelFilter_.reset();
    if (delegate_)
        delegate_->drawOnMapViewControllerDidCancel(*this);
}

// MKMapViewDelegate

std::shared_ptr<MKAnnotationView>
RZDrawOnMapViewController::mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation)
{
    const auto property = std::dynamic_pointer_cast<HotelAnnotation>(annotation);
    // Leaves annotations that aren't hotels to the map.
    if (!property)
        return nullptr;
    const auto view = mapView_->reusableAnnotationView(annotation, "hotelAnnotation");
    view->setUserInteractionEnabled(false);
    view->setEnabled(false);
    view->setImage(UIImage::named("pin_dot_small"));
    view->setCenterOffset({0, -6});
    // Views are reused, so the opacity must be set both ways: 1 for a hotel that passes the
    // filter, 0.3 for the rest.
    view->setAlpha(hotelFilter_.hotelIsRelevant(*property->hotel()) ? 1 : 0.3);
    return view;
}

std::shared_ptr<MKOverlayRenderer>
RZDrawOnMapViewController::mapViewRendererForOverlay(MKMapView &, const std::shared_ptr<MKOverlay> &overlay)
{
    // The stroke has a single lasting renderer, which addPoint() can tell to redraw; other
    // overlays belong to the finished area.
    return overlay == path_ ? pathView_ : area_.rendererForOverlay(overlay);
}
