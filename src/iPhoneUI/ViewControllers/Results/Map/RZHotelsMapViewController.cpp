/*
 * Shows hotel results on a map through two data sources, one for the relevant hotels and one for
 * the other map hotels, joined by a composed source. Changes in the results mark a source for
 * reloading; it reports its new annotations back, and this controller adds or removes the visible
 * ones on the map. Selecting a pin opens a carousel of cards, and scrolling the carousel selects
 * the matching pin in turn. Changes that arrive off screen are remembered and loaded at the next
 * appearance.
 */
#include "iPhoneUI/ViewControllers/Results/Map/RZHotelsMapViewController.h"

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Maps/Clustering/RZHotelsMapDefaultClusterer.h"
#include "UI/Maps/Clustering/RZMapGrid.h"
#include "UI/Maps/DataSources/RZHotelsMapGeoDataSource.h"
#include "UI/Maps/DataSources/RZHotelsMapRelevantDataSource.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "iPhoneUI/ViewControllers/Results/Map/RZHotelsMapActionButton.h"
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapExperiment.h"

// The two sources are kept beside the composed one, so that each can be reloaded by itself while
// selection and map events go through the whole.
RZHotelsMapViewController::RZHotelsMapViewController(Weak<RZHotelsMapViewControllerDelegate> delegate)
    : delegate_(std::move(delegate)), mapView_(std::make_shared<MKMapView>()),
      relevantHotelsDataSource_(
          std::make_shared<RZHotelsMapRelevantDataSource>(results(), std::make_shared<RZHotelsMapDefaultClusterer>())),
      geoHotelsDataSource_(std::make_shared<RZHotelsMapGeoDataSource>(results())),
      dataSource_(
          std::make_shared<RZHotelsMapComposedDataSource>(std::vector{relevantHotelsDataSource_, geoHotelsDataSource_}))
{
}

QString RZHotelsMapViewController::switchActionTitle() const
{
    return translatedStringForTag("show_on_map");
}

void RZHotelsMapViewController::viewDidLoad()
{
    RZHotelsMapContainerViewController::viewDidLoad();
    addFillingSubview(*view(), mapView_);
    RZHotelsMapActionButton::addTo(*view())->onTap(guarded(this, [this] { showActions(); }));

    dataSource_->setDelegate(this);
    dataSource_->setMapViewDelegate(this);
    dataSource_->setHotelsMapDataSourceDelegate(this);
    // The map reports to the composed source, not to this controller, which is registered with
    // that source as the map view delegate instead.
    mapView_->setDelegate(dataSource_);
    observeResults();
}

void RZHotelsMapViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    openedHotelPage_ = false;
    // One flag stands for both sources, so the composed source is reloaded as a whole.
    if (std::exchange(needsReloadAnnotationsOnViewAppearance_, false)) {
        // Asks for a new fit once the annotations arrive. Reloads while the map is visible do not
        // set this, so they leave the region to the user.
        needsUpdateRegionOnAnnotationsDidChange_ = true;
        dataSource_->setNeedsReloadAnnotations();
    }
}

void RZHotelsMapViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    relevantHotelsDataSource_->setUpdateVisibleAnnotationOnMapRegionChange(true);
    // The region goes first, so the store already knows it when the map is declared visible.
    results().setMapRegion(mapView_->region());
    results().setMapIsVisible(true);
    trackStage(1, newResultsMapExperiment);
}

void RZHotelsMapViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    relevantHotelsDataSource_->setUpdateVisibleAnnotationOnMapRegionChange(false);
    results().setMapIsVisible(false);
}

void RZHotelsMapViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // With a hotel page on top, the selection is kept for the return; otherwise it is cleared.
    if (!openedHotelPage_)
        dataSource_->selectAnnotation(nullptr, *mapView_);
}

void RZHotelsMapViewController::showActions()
{
    trackCustomGoal(1, newResultsMapExperiment);
    const bool isStandard = mapView_->mapType() == MKMapType::Standard;
    const auto sheet = std::make_shared<UIActionSheet>();
    addButtons(
        *sheet,
        {{isStandard ? translatedStringForTag("switch_to_satellite") : translatedStringForTag("switch_to_map"),
          guarded(this,
                  [this, isStandard] { mapView_->setMapType(isStandard ? MKMapType::Hybrid : MKMapType::Standard); })},
         {translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel}});
    sheet->showInView(*view());
}

// Pins

void RZHotelsMapViewController::observeResults()
{
    // These three concern the relevant hotels, so the other source is not reloaded for them.
    for (const QString &name : {RZHotelResultsDidStartLoadingNotification, HotelResultsDidChangeRelevantNotification,
                                HotelResultsDidFinishParsingNotification})
        changes_.on(name, &results(), [this] { reloadWhenVisible(*relevantHotelsDataSource_); });
    changes_ += results().observe("mapHotels", [this] { reloadWhenVisible(*geoHotelsDataSource_); });
    // A wish-list change affects how pins look, not which ones exist, so redrawing is enough.
    changes_.on(RZWishListDidChange, [this] { relevantHotelsDataSource_->refreshPins(*mapView_); });
}

void RZHotelsMapViewController::reloadWhenVisible(RZHotelsMapDataSource &layer)
{
    if (isVisibleOrAppearing())
        layer.setNeedsReloadAnnotations();
    else
        needsReloadAnnotationsOnViewAppearance_ = true;
}

void RZHotelsMapViewController::mapDataSourceAnnotationsDidChange(RZMapDataSource &layer)
{
    const MapAnnotationSet &annotations = layer.annotations();
    // The exchange comes last on purpose: the other source or a still empty set stops the test
    // earlier and leaves the request standing for the first relevant hotels that arrive.
    if (&layer == relevantHotelsDataSource_.get() && !annotations.empty()
        && std::exchange(needsUpdateRegionOnAnnotationsDidChange_, false))
        zoomToAnnotations(*mapView_, {annotations.begin(), annotations.end()}, false);
    // Comes after the zoom, so the visible annotations are worked out for the new region.
    layer.setNeedsReloadVisibleAnnotations(*mapView_);
}

void RZHotelsMapViewController::mapDataSourceDidAddVisibleAnnotations(RZMapDataSource &,
                                                                      const MapAnnotations &annotations)
{
    mapView_->addAnnotations({annotations.begin(), annotations.end()});
}

void RZHotelsMapViewController::mapDataSourceDidRemoveVisibleAnnotations(RZMapDataSource &,
                                                                         const MapAnnotations &annotations)
{
    mapView_->removeAnnotations({annotations.begin(), annotations.end()});
}

void RZHotelsMapViewController::mapViewRegionDidChange(MKMapView &mapView, bool)
{
    results().setMapRegion(mapView.region());
}

// Cards

void RZHotelsMapViewController::hotelsMapDataSourceDidSelectAnnotation(const MapAnnotation &annotation)
{
    if (annotation)
        return showCardFor(annotation);
    // When the selection moves to another pin, that follows at once and the carousel stays.
    DispatchQueue::main().async(guarded(this, [this] {
        // Checked when the block runs, not when it is queued. Going from pin A to pin B reports
        // null and then B; by now B is selected, so the carousel stays. After a tap beside the
        // pins the selection is still null and the carousel goes.
        if (!dataSource_->selectedAnnotation())
            setContentViewController(nullptr, true);
    }));
}

void RZHotelsMapViewController::showCardFor(const MapAnnotation &annotation)
{
    MapAnnotations cards = annotationsInReadingOrder();
    // A pin at the edge can be tapped although its coordinate is off screen.
    if (std::ranges::find(cards, annotation) == cards.end())
        cards.push_back(annotation);
    // The first card needs a new carousel; after that the same one is refilled and scrolled.
    if (!carousel())
        return setContentViewController(std::make_shared<Carousel>(std::move(cards), annotation, this), true);
    // The cards are replaced before the selection, so that the selected annotation is among them.
    carousel()->setAnnotations(std::move(cards));
    carousel()->selectAnnotation(annotation, true);
}

// Collects the hotel pins inside the viewport and lets a grid with rows 10 high put them in order.
// Pins whose heights differ slightly can then share a row instead of being ordered by tiny
// vertical differences.
MapAnnotations RZHotelsMapViewController::annotationsInReadingOrder() const
{
    constexpr double rowHeight = 10;
    const MapViewport viewport = MapViewport::of(*mapView_);
    MapAnnotations properties =
        annotationsInInsetMapRect(dataSource_->visibleAnnotations(), viewport.visibleMapRect, 0);
    // Annotations without a hotel have nothing to show on a card.
    std::erase_if(properties, [](const MapAnnotation &annotation) { return !annotation->hotel(); });

    MapAnnotations sorted;
    for (const RZMapGridRect &cell : RZMapGrid(viewport, rowHeight).gridRects(properties))
        sorted.insert(sorted.end(), cell.annotations.begin(), cell.annotations.end());
    return sorted;
}

void RZHotelsMapViewController::carouselDidScrollToAnnotation(const MapAnnotation &annotation)
{
    // After a pan, the carousel can hold cards whose pins are gone. Clearing the selection would dismiss it.
    if (dataSource_->dataSourceForAnnotation(annotation))
        dataSource_->selectAnnotation(annotation, *mapView_);
}

void RZHotelsMapViewController::carouselDidSelectHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Set before the delegate is told, because viewDidDisappear() reads it to decide whether the
    // selection survives.
    openedHotelPage_ = true;
    if (delegate_)
        delegate_->hotelsMapViewControllerDidSelectHotel(hotel);
}

void RZHotelsMapViewController::carouselShouldDismiss()
{
    // Removes the carousel at once; waiting for the cleared selection would delay that to a later
    // turn of the main queue.
    setContentViewController(nullptr, true);
    dataSource_->selectAnnotation(nullptr, *mapView_);
}
