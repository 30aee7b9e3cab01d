#pragma once

#include "Platform/Containers/UIPageViewController.h"
#include "UI/Maps/Cards/RZSRHotelCalloutView.h"
#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

class RZHotelsMapAnnotationDetailCarouselViewControllerDelegate
{
public:
    virtual ~RZHotelsMapAnnotationDetailCarouselViewControllerDelegate() = default;
    // After each swipe, even one that returns to the same card.
    virtual void carouselDidScrollToAnnotation(const MapAnnotation &annotation) = 0;
    virtual void carouselDidSelectHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    virtual void carouselShouldDismiss() = 0;
};

// Pages through the cards of the pins in view, wrapping around at both ends. Its preferred content size has the height
// that the cards on screen need.
class RZHotelsMapAnnotationDetailCarouselViewController : public UIPageViewController,
                                                          public UIPageViewControllerDataSource,
                                                          public UIPageViewControllerDelegate,
                                                          public RZSRHotelCalloutViewDelegate
{
public:
    using Delegate = RZHotelsMapAnnotationDetailCarouselViewControllerDelegate;

    // The annotations must contain the selected one.
    RZHotelsMapAnnotationDetailCarouselViewController(MapAnnotations annotations, MapAnnotation selected,
                                                      Weak<Delegate> delegate);

    void setAnnotations(MapAnnotations annotations) { annotations_ = std::move(annotations); }
    const MapAnnotation &selectedAnnotation() const { return selectedAnnotation_; }
    // Ignores an annotation that isn't listed. The delegate isn't called.
    void selectAnnotation(const MapAnnotation &annotation, bool animated);

    void viewDidLoad() override;

private:
    void showSelectedPage(Direction direction, bool animated);
    Page pageFor(const MapAnnotation &annotation);
    Page neighbourOf(const Page &page, int step);
    void makeRoomFor(const Page &page);
    void fitCurrentPage();

    Page pageViewControllerBefore(UIPageViewController &, const Page &page) override { return neighbourOf(page, -1); }
    Page pageViewControllerAfter(UIPageViewController &, const Page &page) override { return neighbourOf(page, 1); }
    void pageViewControllerWillTransitionTo(UIPageViewController &, const Page &coming) override
    {
        makeRoomFor(coming);
    }
    void pageViewControllerDidFinishAnimating(UIPageViewController &, const Page &previous, bool completed) override;
    void calloutViewWasTapped(RZSRHotelCalloutView &view) override;
    void calloutViewWasDismissed(RZSRHotelCalloutView &view) override;

    MapAnnotations annotations_;
    MapAnnotation selectedAnnotation_;
    const Weak<Delegate> carouselDelegate_;
};
