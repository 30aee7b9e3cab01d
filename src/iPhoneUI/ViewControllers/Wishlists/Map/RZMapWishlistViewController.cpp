/*
 * Puts numbered heart pins for a fixed set of hotels on a map and slides a card in from the top
 * for the tapped one. A single card view serves the pins in turn: showing a hotel first hides the
 * card that is open, then refills it and moves it down. calloutHotel_ drives this. It is set when
 * a card is shown and cleared as soon as hiding starts, and the tap that opens the hotel reads it.
 */
#include "iPhoneUI/ViewControllers/Wishlists/Map/RZMapWishlistViewController.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Maps/Pins/HotelPins.h"
#include "UI/Maps/Pins/RZSRVectorMapIconsProvider.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/Wishlists/Map/RZMapWishlistCalloutView.h"

// Distances of the card's top from the view's top. At -200 the card, 110 high, ends at -90 and is
// fully out of view; at 20 it ends at 130.
static constexpr double shownCalloutTop = 20, hiddenCalloutTop = -200;

RZMapWishlistViewController::RZMapWishlistViewController(const std::vector<std::shared_ptr<Hotel>> &hotels)
    : hotelAnnotations_(annotationsForHotels(hotels, {})), mapView_(std::make_shared<MKMapView>()),
      calloutView_(std::make_shared<RZMapWishlistCalloutView>(guarded(this, [this] { openHotel(); }),
                                                              guarded(this, [this] { hideCalloutViewIfNeeded(); })))
{
    showTranslation(*this, "ios_map_wishlist_title");
    setEdgesForExtendedLayout({});
}

void RZMapWishlistViewController::viewDidLoad()
{
    constexpr double margin = 20;
    mapView_->setDelegate(this);
    addFillingSubview(*view(), mapView_);
    // While the card slides, part of it is above the view. Clipping keeps it from being drawn
    // there.
    view()->setClipsToBounds(true);
    calloutView_->setHidden(true);
    addConstrainedSubviews(*view(), {calloutView_});
    // Kept in a member, because showing and hiding the card only change its constant.
    calloutConstraintY_ = calloutView_->top() == view()->top() + hiddenCalloutTop;
    // With the centre fixed, the leading margin sets the trailing one too: in a view 375 points
    // wide the card is 335 wide.
    activate({
        calloutConstraintY_,
        calloutView_->centerX() == view()->centerX(),
        calloutView_->leading() == view()->leading() + margin,
        calloutView_->height() == RZMapWishlistCalloutView::defaultHeight,
    });
    showAllHotels(false);
}

void RZMapWishlistViewController::showAllHotels(bool animated)
{
    mapView_->showAnnotations({hotelAnnotations_.begin(), hotelAnnotations_.end()}, animated);
}

void RZMapWishlistViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

void RZMapWishlistViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // True only when the screen is being added, so coming back from a hotel doesn't count the goal
    // a second time.
    if (!Device::isTablet() && isMovingToParentViewController())
        trackCustomGoal(1, experiment);
}

void RZMapWishlistViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // The view may not have its final size in viewDidLoad(), so the pins are fitted again here.
    // This also happens on the way back from a hotel.
    showAllHotels(true);
}

// Pins

std::shared_ptr<MKAnnotationView>
RZMapWishlistViewController::mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    // Annotations that don't belong to the list's hotels get no pin from here.
    const auto position = std::ranges::find(hotelAnnotations_, annotation);
    if (position == hotelAnnotations_.end())
        return nullptr;
    RZSRVectorMapIconsProvider icons;
    icons.heart = icons.presentInSR = icons.numbered = true;
    const auto pin = map.reusableAnnotationView<HotelAnnotationView>(annotation, "favoriteMapViewReuseIdentifier");
    pin->setDelegate(this);
    // The number is the annotation's index plus one, so the first pin shows 1. It is set on each
    // call, because a reused pin still shows its former number.
    showPin(*pin, {icons.image(), QString::number(position - hotelAnnotations_.begin() + 1)});
    return pin;
}

void RZMapWishlistViewController::hotelAnnotationViewGotSelected(HotelAnnotationView &view, bool)
{
    if (const auto annotation = std::dynamic_pointer_cast<HotelAnnotation>(view.annotation())) {
        // Otherwise neighbouring pins could cover the selected one.
        view.superview()->bringSubviewToFront(&view);
        showCalloutForHotel(annotation->hotel());
    }
}

// Card

void RZMapWishlistViewController::showCalloutForHotel(const std::shared_ptr<Hotel> &hotel)
{
    // Runs the block at once if no card is open, or after the open one has slid out.
    hideCalloutViewIfNeeded([this, hotel] {
        calloutHotel_ = hotel;
        calloutView_->setHotel(*hotel);
        calloutView_->setHidden(false);
        // Lays out the new texts while the card is still above the view. Without it, the animation
        // below would include those changes and not just the move down.
        view()->layoutIfNeeded();
        calloutConstraintY_->setConstant(shownCalloutTop);
        UIView::animate({.duration = 0.2, .springDamping = 1, .springVelocity = 0.2},
                        [this] { view()->layoutIfNeeded(); });
    });
}

void RZMapWishlistViewController::hideCalloutViewIfNeeded(std::function<void()> completion)
{
    // Clearing the hotel first makes a second call during the slide run its completion at once.
    // Say card A is open and pin B is tapped, then pin C before A is gone: C is shown immediately,
    // and when A's animation ends it finds C set, so it neither hides the card nor shows B.
    if (!std::exchange(calloutHotel_, nullptr)) {
        if (completion)
            completion();
        return;
    }
    calloutConstraintY_->setConstant(hiddenCalloutTop);
    UIView::animate(
        {.duration = 0.2, .springDamping = 1, .springVelocity = 0.1}, [this] { view()->layoutIfNeeded(); },
        guarded(this, [this, completion](bool) {
            // Another pin may have been tapped meanwhile.
            if (calloutHotel_)
                return;
            calloutView_->setHidden(true);
            if (completion)
                completion();
        }));
}

void RZMapWishlistViewController::openHotel()
{
    // Null while the card slides out, so a late tap on it does nothing.
    if (calloutHotel_)
        open(*this, HotelRoute{.hotel = calloutHotel_, .reason = "show_hotel_wishlist_map"});
}
