/*
 * Shows the card for a property and moves it with the finger: up and down to reveal a menu,
 * sideways to scroll the photos. Points come from the controller's own pan recognizer or from a
 * caller of scrolledToPoint(), and vertical movement ends up in setLift(). From lift_ and
 * menuVisible_, placeViews() works out where the card, the arrow and the menu belong. Taps,
 * buttons and finished gestures are reported to a weak delegate, which decides what happens to the
 * screen.
 */
#include "iPhoneUI/ViewControllers/QuickView/Card/RZHotelQuickViewController.h"

#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Gestures/TouchPressure.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Buttons/RZStackedButtonsView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/QuickView/Card/QuickViewCardView.h"
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryViewController.h"
#include "iPhoneUI/ViewControllers/QuickView/RZDeepPressGestureRecognizer.h"
#include "iPhoneUI/ViewControllers/QuickView/RZQuickViewTraits.h"

static void trackCardEvent(const QString &action, const QString &label = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "Quick View", label);
}

// The gallery is built from hotel_ and the card from the gallery's view. Members are initialized
// in the order of their declaration, so the class has to declare these three in that order.
RZHotelQuickViewController::RZHotelQuickViewController(std::shared_ptr<Hotel> hotel, int numberOfNights,
                                                       const QPointF &cardOpenCenter,
                                                       Weak<RZHotelQuickViewControllerDelegate> delegate)
    : hotel_(std::move(hotel)), cardOpenCenter_(cardOpenCenter), delegate_(std::move(delegate)),
      galleryViewController_(std::make_shared<RZQuickGalleryViewController>(hotel_)),
      cardView_(std::make_shared<QuickViewCardView>(*hotel_, numberOfNights, galleryViewController_->view())),
      arrowView_(labelWithCustomFont(resvanaFontWithSize(32), "upchevron", Qt::white))
{
}

void RZHotelQuickViewController::viewDidLoad()
{
    addChildViewController(galleryViewController_);
    const RZStackedButtonModel details{translatedStringForTag("ios_quick_view_details"), guarded(this, [this] {
                                           if (delegate_)
                                               delegate_->detailsButtonTapped();
                                       })};
    menuView_ = std::make_shared<RZStackedButtonsView>(std::vector{wishlistModel(), details},
                                                       RZQuickViewTraits::current().actionSheetButtonHeight);
    // The menu is placed by its bounds and centre, not by constraints.
    menuView_->setTranslatesAutoresizingMaskIntoConstraints(true);
    // The menu starts below the screen's edge, so VoiceOver mustn't find it until setMenuVisible()
    // reveals it.
    menuView_->setAccessibilityElementsHidden(true);
    arrowView_->sizeToFit();
    arrowView_->setAlpha(0);
    view()->addSubview(cardView_);
    view()->addSubview(arrowView_);
    view()->addSubview(menuView_);
    view()->setAccessibilityViewIsModal(true);
    tapGestureRecognizer_ = std::make_shared<UITapGestureRecognizer>(guarded(this, [this] { tapToDismiss(); }));
    view()->addGestureRecognizer(tapGestureRecognizer_);
    // Index 0 is the wishlist button, the first in the list given to the menu above. The model is
    // built anew so that its title matches the new state.
    wishlistChanges_ = NotificationCenter::observe(
        RZWishListDidChange, [this](const Notification &) { menuView_->updateModel(wishlistModel(), 0); });
}

RZStackedButtonModel RZHotelQuickViewController::wishlistModel()
{
    const bool isLoved = LovedHotels::current().hotelIsLoved(*hotel_);
    return {translatedStringForTag(isLoved ? "ios_quick_view_list_remove"_tag : "ios_quick_view_list_add"_tag),
            guarded(this, [this] {
                if (delegate_)
                    delegate_->wishlistButtonTapped();
            })};
}

void RZHotelQuickViewController::viewWillLayoutSubviews()
{
    // Sets the size alone and leaves the position to placeViews(). On a screen 375 points wide the
    // card is measured at 355 and the menu at 375.
    const auto fit = [](UIView &view, double width) {
        view.setBounds({QPointF(), view.systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired)});
    };
    constexpr double margin = 10;
    fit(*cardView_, view()->bounds().width() - 2 * margin);
    fit(*menuView_, view()->bounds().width());
    placeViews();
}

// By their centres, because the card and the arrow can be scaled.
void RZHotelQuickViewController::placeViews()
{
    const QRectF screen = view()->bounds();
    const QSizeF card = cardView_->bounds().size();
    const double menuHeight = menuView_->bounds().height();
    // On a 375 by 667 screen, a 355 by 400 card with a lift of 50 has its centre at y = 283.5 and
    // its origin at (10, 83.5). The arrow's centre is then at 65.5.
    cardOrigin_ = screen.center() - QPointF(card.width() / 2, card.height() / 2 + lift_);
    cardView_->setCenter(screen.center() - QPointF(0, lift_));
    arrowView_->setCenter({screen.center().x(), cardOrigin_.y() - 18});
    // A menu 100 points high has its centre at 617 when visible and at 717 when hidden, just below
    // the edge of a screen 667 points high.
    menuView_->setCenter({screen.center().x(), screen.bottom() + (menuVisible_ ? -menuHeight : menuHeight) / 2});
}

void RZHotelQuickViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Counts an opening, not a return from a screen that covered this one.
    if (isBeingPresented())
        GoogleAnalyticsHelper::trackScreen("Quick View");
}

void RZHotelQuickViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    setArrowVisible(lift_ < RZQuickViewTraits::arrowLift);
}

void RZHotelQuickViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    setArrowVisible(false);
    // Being covered by another screen also gets here, but the delegate hears of a dismissal alone.
    if (isBeingDismissed() && delegate_)
        delegate_->hotelQuickViewControllerWillBeDismissed();
}

void RZHotelQuickViewController::scrolledToPoint(const QPointF &point, const QPointF &initialGestureLocation)
{
    constexpr double deadZone = 3;
    const QPointF step = point - lastPoint_;
    // The direction changes when a step goes mainly the other way by more than 3 points. While
    // scrolling sideways, a step of (2, 9) switches to vertical, but (2, 3) doesn't.
    const double across = lastScrollHorizontally_ ? std::abs(step.y()) : std::abs(step.x());
    const double along = lastScrollHorizontally_ ? std::abs(step.x()) : std::abs(step.y());
    // The exchange stands first in the condition so that lastPoint_ is updated on every call. A
    // null previous point means there is no step to judge yet.
    if (!std::exchange(lastPoint_, point).isNull() && across > deadZone && across > along)
        lastScrollHorizontally_ = !lastScrollHorizontally_;

    // Measured from the start of the gesture, so rounding doesn't add up. From a lift of 0, moving
    // from y = 500 to 420.5 gives ceil(-79.5) = -79 and a lift of 79. Pulling below the centre
    // stops at 0.
    if (!lastScrollHorizontally_)
        return setLift(std::max(0.0, liftAtGestureStart_ - std::ceil(point.y() - initialGestureLocation.y())));
    // The photos stay still while the menu is up.
    if (!menuVisible_) {
        const UIView &gallery = *galleryViewController_->view();
        galleryViewController_->scrolledToPoint(gallery.convertPointFrom(point, view().get()),
                                                gallery.convertPointFrom(initialGestureLocation, view().get()));
    }
}

void RZHotelQuickViewController::setLift(double lift)
{
    // Must be stored before placeViews(), which reads it. The menu and the arrow then follow from
    // their own thresholds.
    lift_ = lift;
    placeViews();
    setMenuVisible(lift >= RZQuickViewTraits::menuLift);
    setArrowVisible(lift < RZQuickViewTraits::arrowLift);
}

void RZHotelQuickViewController::setArrowVisible(bool isVisible)
{
    // A drag calls this for each movement, so the animation is skipped when the arrow already has
    // the wanted opacity.
    if (arrowView_->alpha() != double(isVisible))
        UIView::animate(0.2, [&] { arrowView_->setAlpha(isVisible); });
}

void RZHotelQuickViewController::setMenuVisible(bool isVisible)
{
    // The exchange stores the new value and returns the old one. Without a change nothing is
    // animated or tracked, so a long drag reports one event per switch.
    if (std::exchange(menuVisible_, isVisible) == isVisible)
        return;
    menuView_->setAccessibilityElementsHidden(!isVisible);
    UIView::animate(0.2, [this] { placeViews(); });
    trackCardEvent(isVisible ? "show menu" : "hide menu");
}

void RZHotelQuickViewController::zoomCardViewWithScale(double increase)
{
    UIView::animate(0.05, [&] {
        cardView_->setTransform(QTransform::fromScale(1 + increase, 1 + increase));
        // Moves the arrow up with the card's top edge. A card 400 points high grows by 20 at an
        // increase of 0.05, so its top rises by 10. The shift is applied after the scaling and
        // isn't scaled itself.
        arrowView_->setTransform(cardView_->transform()
                                 * QTransform::fromTranslate(0, -cardView_->bounds().height() / 2 * increase));
    });
}

void RZHotelQuickViewController::addGesturesForPanningAndDeepPress()
{
    bounceQuickViewCardToItsPlace();
    zoomCardViewWithScale(0);
    // Read after the bounce, which may change the lift. pan() doesn't update this value, so a new
    // drag starts from the lift found here.
    liftAtGestureStart_ = lift_;
    // The method can be called again to reset the card without adding the recognizers twice.
    if (panGestureRecognizer_)
        return;
    panGestureRecognizer_ = std::make_shared<UIPanGestureRecognizer>(guarded(this, [this] { pan(); }));
    cardView_->addGestureRecognizer(panGestureRecognizer_);
    if (!TouchPressure::isForceAvailable())
        return;
    const auto deepPress = std::make_shared<RZDeepPressGestureRecognizer>(nullptr, true);
    // The recognizer holds this action, so it is captured by reference to avoid a cycle.
    deepPress->addAction(guarded(this, [this, &press = *deepPress] {
        if (press.state() == UIGestureState::Changed && press.reallyDeepTouch() && delegate_)
            delegate_->deepPressGestureEnded();
    }));
    cardView_->addGestureRecognizer(deepPress);
}

void RZHotelQuickViewController::bounceQuickViewCardToItsPlace()
{
    // With the menu hidden the card stays where the finger left it.
    if (menuVisible_)
        UIView::animate({.duration = 0.5, .springDamping = 0.5}, [this] { setLift(RZQuickViewTraits::restingLift); });
}

void RZHotelQuickViewController::pan()
{
    const QPointF point = panGestureRecognizer_->locationIn(view().get());
    // Setting both points keeps the last drag's final position from being taken for the first step
    // of this one. States other than Began and Changed count as the end.
    if (panGestureRecognizer_->state() == UIGestureState::Began)
        panStart_ = lastPoint_ = point;
    else if (panGestureRecognizer_->state() == UIGestureState::Changed)
        scrolledToPoint(point, panStart_);
    else if (delegate_)
        delegate_->panGestureEnded();
}

void RZHotelQuickViewController::tapToDismiss()
{
    const UIView &gallery = *galleryViewController_->view();
    // With the menu up, a tap on the photos keeps the card, while one elsewhere closes it. With
    // the menu down, a tap anywhere closes it.
    const bool keepsCard = menuVisible_ && gallery.pointInside(tapGestureRecognizer_->locationIn(&gallery));
    if (menuVisible_) {
        const double now = Clock::now();
        // The time since the previous tap with the menu up. The first tap has none and gives 0.00,
        // and a tap on the photos 1.5 seconds later is tracked as "no 1.50".
        const double seconds = now - std::exchange(lastTapTime_, now).value_or(now);
        trackCardEvent("tap while menu up", QString::asprintf(keepsCard ? "no %.2f" : "yes %.2f", seconds));
    } else {
        trackCardEvent("ERROR tap while menu down");
    }
    if (!keepsCard)
        accessibilityPerformEscape();
}

// Also the way out for an ordinary tap. It hides the menu and leaves the dismissal to the
// delegate.
bool RZHotelQuickViewController::accessibilityPerformEscape()
{
    setMenuVisible(false);
    if (delegate_)
        delegate_->userWantsToDismiss();
    // Tells the system that the escape gesture was handled, even without a delegate.
    return true;
}

void RZHotelQuickViewController::getReadyToBeDismissed()
{
    // Changed before the update is requested, so that the status bar is evaluated with the new
    // value.
    statusBarHidden_ = false;
    setNeedsStatusBarAppearanceUpdate();
    setMenuVisible(false);
    setArrowVisible(false);
}
