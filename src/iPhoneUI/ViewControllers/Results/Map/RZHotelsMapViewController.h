/*
 * Declares the controller that joins a map with a carousel of hotel cards. The map, its data
 * sources and the carousel all report to this one object through private overrides, so a change on
 * either side passes through here before it reaches the other. Hotel data comes from the shared
 * HotelResults, and the delegate interface has a single call, for a selected hotel.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "UI/Maps/DataSources/RZHotelsMapComposedDataSource.h"
#include "UI/Presentation/Flip/RZSceneSwitchItem.h"
#include "iPhoneUI/ViewControllers/Results/Map/Carousel/RZHotelsMapAnnotationDetailCarouselViewController.h"
#include "iPhoneUI/ViewControllers/Results/Map/Carousel/RZHotelsMapContainerViewController.h"

class RZHotelsMapViewControllerDelegate
{
public:
    virtual ~RZHotelsMapViewControllerDelegate() = default;
    virtual void hotelsMapViewControllerDidSelectHotel(const std::shared_ptr<Hotel> &hotel) = 0;
};

// The results on a map with grid clusters, the other properties of the visible area, and a carousel of cards.
class RZHotelsMapViewController : public RZHotelsMapContainerViewController,
                                  public RZSceneSwitchItem,
                                  public MKMapViewDelegate,
                                  public RZMapDataSourceDelegate,
                                  public RZHotelsMapDataSourceDelegate,
                                  public RZHotelsMapAnnotationDetailCarouselViewControllerDelegate
{
public:
    explicit RZHotelsMapViewController(Weak<RZHotelsMapViewControllerDelegate> delegate);

    QString switchActionTitle() const override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewDidDisappear(bool animated) override;

private:
    using Carousel = RZHotelsMapAnnotationDetailCarouselViewController;

    // Looks the shared results up on each call, so the controller keeps no reference of its own to
    // them.
    static HotelResults &results() { return HotelResults::instance(); }

    void observeResults();
    void reloadWhenVisible(RZHotelsMapDataSource &layer);
    void showActions();

    // The cast is unchecked, so the content controller has to be a Carousel whenever this is
    // called. With no content controller the result is null. The pointer doesn't own the carousel.
    Carousel *carousel() const { return static_cast<Carousel *>(contentViewController().get()); }
    void showCardFor(const MapAnnotation &annotation);
    MapAnnotations annotationsInReadingOrder() const;

    void mapViewRegionDidChange(MKMapView &mapView, bool animated) override;
    // The layer comes as an argument because this controller holds two data sources of the same
    // type.
    void mapDataSourceAnnotationsDidChange(RZMapDataSource &layer) override;
    void mapDataSourceDidAddVisibleAnnotations(RZMapDataSource &, const MapAnnotations &annotations) override;
    void mapDataSourceDidRemoveVisibleAnnotations(RZMapDataSource &, const MapAnnotations &annotations) override;
    void hotelsMapDataSourceDidSelectAnnotation(const MapAnnotation &annotation) override;
    void carouselDidScrollToAnnotation(const MapAnnotation &annotation) override;
    void carouselDidSelectHotel(const std::shared_ptr<Hotel> &hotel) override;
    void carouselShouldDismiss() override;

    // Weak, so the controller doesn't keep its delegate alive.
    const Weak<RZHotelsMapViewControllerDelegate> delegate_;
    const std::shared_ptr<MKMapView> mapView_;
    const std::shared_ptr<RZHotelsMapDataSource> relevantHotelsDataSource_, geoHotelsDataSource_;
    const std::shared_ptr<RZHotelsMapComposedDataSource> dataSource_;

    // Starts as true, so the first appearance already counts as needing a reload.
    bool needsReloadAnnotationsOnViewAppearance_ = true;
    bool needsUpdateRegionOnAnnotationsDidChange_ = false;
    bool openedHotelPage_ = false;
    // Declared last and therefore destroyed first, while the map, the data sources and the flags
    // above still exist.
    Subscriptions changes_;
};
