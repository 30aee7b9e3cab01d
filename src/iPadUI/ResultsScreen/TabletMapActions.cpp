/*
 * Turns requests from the map panel into searches, map settings and a drawing screen. The options
 * button leads to a sheet whose entries call back into this object, and area searches are handed
 * to MapAreaSearch, which asks for the map's center in return. The drawn area is not kept here: it
 * lives in the filters of the shared HotelResults. The panel supplies the map whose region and
 * type these steps read.
 */
#include "iPadUI/ResultsScreen/TabletMapActions.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/EventLog.h"
#include "UI/Maps/StoredMapType.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPadUI/ResultsMap/NewHotelMapView.h"

TabletMapActions::TabletMapActions()
    : panel_(std::make_shared<RZSearchResultsMapViewController>(this)),
      areaSearch_(std::make_shared<MapAreaSearch>(this))
{
}

void TabletMapActions::searchResultsMapShowOptions(const std::shared_ptr<UIView> &sender)
{
    // Read when the sheet opens, to offer the other type: a standard map offers satellite, and any
    // other type offers the map.
    const bool isStandard = panel_->mapView().mapType() == MKMapType::Standard;
    const auto sheet = std::make_shared<UIActionSheet>();
    // The handlers run after this method has returned, when a button is tapped, so each is tied to
    // this object through guarded(). The region to search is therefore read at the tap and not
    // when the sheet opens.
    addButtons(
        *sheet,
        {
            {translatedStringForTag("zoom_original_region"), guarded(this, [this] { returnToOriginalRegion(); })},
            {translatedStringForTag("search_in_view"),
             guarded(this, [this] { searchRegion(panel_->mapView().region()); })},
            {translatedStringForTag(isStandard ? "switch_to_satellite"_tag : "switch_to_map"_tag),
             guarded(this, [this] { switchMapType(); })},
            {translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel},
        });
    sheet->showFromRect(sender->bounds(), *sender, true);
}

void TabletMapActions::returnToOriginalRegion()
{
    // With an original search to go back to, that search is run again; without one, the map's
    // region is merely updated.
    if (areaSearch_->hasOriginalSearch())
        areaSearch_->actionOriginalSearch();
    else
        panel_->mapView().updateMapRegion();
}

void TabletMapActions::switchMapType()
{
    MKMapView &map = panel_->mapView();
    // Kept from before the change, since the log line below needs the old type. From Standard the
    // map goes to Hybrid, logged as satellite; from any other type it goes to Standard.
    const bool wasStandard = map.mapType() == MKMapType::Standard;
    map.setMapType(wasStandard ? MKMapType::Hybrid : MKMapType::Standard);
    setStoredMapType(map.mapType());
    EventLog::skrell(wasStandard ? "map_mode_set_to_satellite" : "map_mode_set_to_standard");
}

CLLocationCoordinate2D TabletMapActions::areaSearchMapCenter() const
{
    return panel_->mapView().centerCoordinate();
}

// Drawn area

void TabletMapActions::searchResultsMapDrawOnMap()
{
    // The drawing screen starts from the region now on the map and shows annotations for all
    // relevant hotels, not just those in the list's visible rows. This object becomes its
    // delegate, because the screen is closed from the two callbacks below.
    presentScreen(*panel_, [this] {
        const auto screen = std::make_shared<RZDrawOnMapViewController>(
            RZDrawOnMapViewController::Mode::Draw, annotationsForHotels(HotelResults::instance().allRelevant(), {}),
            panel_->mapView().region());
        screen->setDelegate(this);
        const auto navigation = std::make_shared<ResvanaNavigationController>(screen);
        navigation->setModalTransitionStyle(UIModalTransitionStyle::CrossDissolve);
        return navigation;
    });
}

void TabletMapActions::searchResultsMapClearDrawing()
{
    // Removes the area from the shared filters; no search or redraw is started from here.
    HotelResults::instance().filters().mapArea.reset();
}

// The screen has already changed the filter.
void TabletMapActions::drawOnMapViewControllerDidSelectArea(RZDrawOnMapViewController &screen,
                                                            const std::vector<MKMapPoint> &)
{
    screen.dismissViewController(true);
}

void TabletMapActions::drawOnMapViewControllerDidCancel(RZDrawOnMapViewController &screen)
{
    screen.dismissViewController(true);
}
