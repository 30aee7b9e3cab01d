/*
 * Declares the drawing screen, which serves as its map's delegate. It keeps the unfinished stroke
 * apart from the chosen area: the stroke lives in path_, the area in the shared filter. Changes to
 * the filter are followed by hotelFilterDidChange(), which refreshes what the user sees.
 */
#pragma once

#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Maps/Overlays/SelectedMapArea.h"
#include "iPadUI/DrawOnMap/RZDrawOnMapViewControllerDelegate.h"
#include "iPadUI/Root/IPadViewController.h"

class HotelFilterMapArea;
class MapPath;
class MapPathView;
class RZMapSwitchView;
class UILabel;
class UIPanGestureRecognizer;

// A map on which the user outlines the area to search in. Each stroke replaces the area of the results' map-area
// filter. Show it in a navigation controller.
class RZDrawOnMapViewController : public IPadViewController, public MKMapViewDelegate
{
public:
    // In the order of the switch's options.
    enum class Mode { Draw, Move };

    RZDrawOnMapViewController(Mode mode, HotelAnnotations annotations, const MKCoordinateRegion &region);

    void setDelegate(Weak<RZDrawOnMapViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    Mode mode() const { return mode_; }
    // May be called before the view is loaded; the mode then takes effect on loading.
    void setMode(Mode mode);
    const std::shared_ptr<MKMapView> &mapView() const { return mapView_; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &, const std::shared_ptr<MKAnnotation> &annotation) override;
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override;

protected:
    bool hasMenuButtons() const override { return false; }

private:
    void buildLayout();
    void updateLocalizations();
    void modeDidChange();

    void handlePan(const UIPanGestureRecognizer &pan);
    void addPoint(const QPointF &point);
    void finishStroke();
    void resetPath();

    void hotelFilterDidChange();
    void updateBarButtons();
    void apply();
    void cancel();

    // Exists from construction on, so the region can be set before the view is loaded.
    const std::shared_ptr<MKMapView> mapView_ = std::make_shared<MKMapView>();
    // A clear layer over the map that takes the drags while drawing.
    const std::shared_ptr<UIView> touchThiefView_ = std::make_shared<UIView>();
    const std::shared_ptr<RZMapSwitchView> modeSwitchView_;
    const std::shared_ptr<UIView> hintBackground_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> hintLabel_;

    Weak<RZDrawOnMapViewControllerDelegate> delegate_;
    // Not owned; it must outlive the screen.
    HotelFilterMapArea &hotelFilter_;
    Mode mode_;
    // Fixed for the life of the screen; a new area changes only how the pins look.
    const MKMapView::Annotations annotations_;
    SelectedMapArea area_;

    // Must stay declared before pathView_, which is built from it, as members are initialized in
    // this order.
    const std::shared_ptr<MapPath> path_;
    const std::shared_ptr<MapPathView> pathView_;
    // The stroke's start or the last point accepted, in the map view's coordinates rather than map
    // points.
    QPointF lastPoint_;
};
