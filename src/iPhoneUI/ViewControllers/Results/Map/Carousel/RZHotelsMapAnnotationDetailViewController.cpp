/*
 * Fills a callout with the annotation's property when the view loads and again before it appears,
 * and derives the page's height from that card.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Carousel/RZHotelsMapAnnotationDetailViewController.h"

RZHotelsMapAnnotationDetailViewController::RZHotelsMapAnnotationDetailViewController(
    MapAnnotation annotation, Weak<RZSRHotelCalloutViewDelegate> delegate)
    : annotation_(std::move(annotation)), delegate_(std::move(delegate))
{
}

void RZHotelsMapAnnotationDetailViewController::loadView()
{
    const auto callout = std::make_shared<RZSRHotelCalloutView>();
    callout->setDelegate(delegate_);
    callout->setHotel(annotation_->hotel());
    setView(callout);
}

void RZHotelsMapAnnotationDetailViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    card().setHotel(annotation_->hotel()); // its page may have loaded another price
}

double RZHotelsMapAnnotationDetailViewController::desiredHeight()
{
    // The margin counts on both sides: a card of 100 with a margin of 8 would need 116. The
    // carousel asks before the page is on screen, so the card must have its property from loadView
    // by then.
    return card().possibleHeight() + 2 * RZSRHotelCalloutView::margin;
}
