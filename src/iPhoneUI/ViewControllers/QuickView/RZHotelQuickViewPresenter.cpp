/*
 * Carries one press at a time from its first touch to an open card. pressBegan() covers the screen
 * with a backdrop, pressChanged() blurs it further, brings up the card or drags it, and the end of
 * the press either leaves the card open with its menu or dismisses it. A long press gets its card
 * at once, while a deep press must first get deep enough. backdrop_ marks the presenter as busy,
 * and removeOverlays() clears it together with the press, the card and the tutorial. The tutorial
 * feeds its own press into the same path.
 */
#include "iPhoneUI/ViewControllers/QuickView/RZHotelQuickViewPresenter.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Sound/SystemSound.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Presentation/Transitions/RZFadeTransparentTransitionDelegate.h"
#include "iPhoneUI/ViewControllers/QuickView/QuickViewBackdrop.h"
#include "iPhoneUI/ViewControllers/QuickView/QuickViewTutorial.h"
#include "iPhoneUI/ViewControllers/QuickView/RZDeepPressGestureRecognizer.h"

namespace {

// Until then, a deeper press can't open the page; and a card that closes sooner counts as opened by accident.
constexpr double secondsUntilPageCanOpen = 2, secondsOfIntendedLook = 1.25;

// Goal 1 is sent when the card is presented, 2 when a press ends too soon, and 5 for the wishlist
// button. Goals 3 and 4 belong to the tutorial experiment alone and don't come through here.
void trackGoalOfBothExperiments(int goal)
{
    trackCustomGoal(goal, quickViewExperiment);
    trackCustomGoal(goal, quickViewTutorialExperiment);
}

void trackPresenterEvent(const QString &action)
{
    GoogleAnalyticsHelper::trackEvent(action, "Quick View");
}

void playSound()
{
    SystemSound::play("tap-kissy");
}

} // namespace

RZHotelQuickViewPresenter::RZHotelQuickViewPresenter(
    UIViewController &presenterViewController, std::function<void(const std::shared_ptr<Hotel> &)> wantsToShowHotel)
    : presenterViewController_(presenterViewController), wantsToShowHotel_(std::move(wantsToShowHotel)),
      animationTransitioningDelegate_(std::make_shared<RZFadeTransparentTransitionDelegate>())
{
}

// The overlays sit in a view that the presenter doesn't own, so they have to be taken out here.
// The backdrop goes at once, without the fade of removeOverlays().
RZHotelQuickViewPresenter::~RZHotelQuickViewPresenter()
{
    hideTutorial();
    if (backdrop_)
        backdrop_->removeFromSuperview();
}

UIView &RZHotelQuickViewPresenter::overlayHost() const
{
    const auto navigation = navigationController(presenterViewController_);
    return *(navigation ? navigation->view() : presenterViewController_.view());
}

void RZHotelQuickViewPresenter::pressBegan(UIGestureRecognizer &press, const std::shared_ptr<Hotel> &hotel,
                                           const UIView &sender)
{
    if (backdrop_ || presenterViewController_.presentedViewController())
        return;
    currentPress_ = &press;
    hotel_ = hotel;
    pressStart_ = press.locationIn(nullptr);
    backdrop_ = QuickViewBackdrop::cover(overlayHost(), sender);
    // A deep press only blurs for now: a touch level of 0.5 gives 0.5 and 0.01. The card waits for
    // handleGestureChange().
    if (const auto *deepPress = dynamic_cast<RZDeepPressGestureRecognizer *>(&press))
        return backdrop_->updateBlur(deepPress->touchLevel(), deepPress->touchLevel() / 50);
    backdrop_->updateBlur(0.5, 0);
    presentQuickView();
}

void RZHotelQuickViewPresenter::pressChanged(UIGestureRecognizer &press)
{
    if (currentPress_.get() != &press)
        return;
    if (press.state() == UIGestureState::Changed)
        return handleGestureChange(press);
    // Forgotten before the end is handled, so a card that stays open with its menu no longer
    // follows this recogniser.
    currentPress_ = nullptr;
    handleEndGesture();
}

void RZHotelQuickViewPresenter::presentQuickView()
{
    // Deep presses come here with each change, so a card that is already up must be left alone.
    if (quickViewController_)
        return;
    backdrop_->removeLiftedView();
    quickViewController_ = std::make_shared<RZHotelQuickViewController>(
        hotel_, Resvana::currentResvana()->numberOfNights(), backdrop_->liftedFrame().center(), this);
    animationTransitioningDelegate_->setViewsDelegate(quickViewController_);
    quickViewController_->setModalPresentationStyle(UIModalPresentationStyle::Custom);
    quickViewController_->setTransitioningDelegate(animationTransitioningDelegate_);
    presenterViewController_.presentViewController(quickViewController_, true);
    // Both time limits count from here. At 1.5 seconds a look already counts as intended, but a
    // deeper press can't open the page until 2.
    presentationTime_ = Clock::now();
    trackGoalOfBothExperiments(1);
    playSound();
}

void RZHotelQuickViewPresenter::handleGestureChange(UIGestureRecognizer &press)
{
    if (const auto *deepPress = dynamic_cast<RZDeepPressGestureRecognizer *>(&press)) {
        if (!deepPress->deepTouch())
            return backdrop_->updateBlur(deepPress->touchLevel(), deepPress->touchLevel() / 50);
        // Once the page is opening, quickViewController_ is null, so this has to return before the
        // lines below use it. If it is too early for the page, the press goes on as an ordinary
        // deep one.
        if (deepPress->reallyDeepTouch() && reallyLongPress())
            return playSound();
        if (deepPress->reallyDeepTouch())
            trackPresenterEvent("user really deep pressed");
        presentQuickView();
        quickViewController_->zoomCardViewWithScale(deepPress->touchLevel() / 40);
    }
    const UIView &card = *quickViewController_->view();
    // The start is kept in window coordinates and converted each time, so both points are in the
    // card's own system even after the card has moved or been scaled.
    quickViewController_->scrolledToPoint(press.locationIn(&card), card.convertPointFrom(pressStart_, nullptr));
}

bool RZHotelQuickViewPresenter::reallyLongPress()
{
    if (!quickViewController_ || Clock::now() - presentationTime_ < secondsUntilPageCanOpen)
        return false;
    trackPresenterEvent("show detail from deep press");
    showHotel();
    return true;
}

void RZHotelQuickViewPresenter::handleEndGesture()
{
    if (quickViewController_ && quickViewController_->menuVisible())
        quickViewController_->addGesturesForPanningAndDeepPress();
    else
        dismissQuickViewController();
}

void RZHotelQuickViewPresenter::dismissQuickViewController(std::function<void()> completion)
{
    // removeOverlays() clears the member, so this copy keeps the card for its dismissal. Without a
    // card the completion is dropped, and a backdrop alone still counts as opened by accident.
    const std::shared_ptr<RZHotelQuickViewController> card = quickViewController_;
    if (card && Clock::now() - presentationTime_ >= secondsOfIntendedLook) {
        trackStage(1, quickViewExperiment);
        QuickViewTutorial::markTutorialShown();
    } else if (backdrop_) {
        trackGoalOfBothExperiments(2);
    }
    removeOverlays();
    if (card)
        card->dismissViewController(true, std::move(completion));
}

void RZHotelQuickViewPresenter::removeOverlays()
{
    currentPress_ = nullptr;
    // Each member is emptied before its object is told to go, so a second call, such as the one
    // from hotelQuickViewControllerWillBeDismissed(), finds nothing left to do.
    if (const auto card = std::exchange(quickViewController_, nullptr))
        card->getReadyToBeDismissed();
    if (const auto backdrop = std::exchange(backdrop_, nullptr))
        backdrop->fadeOut();
    hideTutorial();
}

void RZHotelQuickViewPresenter::showHotel()
{
    // The hotel is captured by value because a new press may replace hotel_ before the dismissal
    // has finished.
    dismissQuickViewController(guarded(this, [this, hotel = hotel_] { wantsToShowHotel_(hotel); }));
}

void RZHotelQuickViewPresenter::wishlistButtonTapped()
{
    if (!quickViewController_)
        return;
    trackGoalOfBothExperiments(5);
    trackPresenterEvent("show wishlist from menu");
    open(*quickViewController_, SaveHotelRoute{hotel_});
}

void RZHotelQuickViewPresenter::detailsButtonTapped()
{
    trackPresenterEvent("show details from menu");
    showHotel();
}

void RZHotelQuickViewPresenter::showTutorialForView(const UIView &result, const std::shared_ptr<Hotel> &hotel)
{
    const std::function<void()> close = guarded(this, [this] {
        trackCustomGoal(4, quickViewTutorialExperiment);
        hideTutorial();
    });
    tutorial_ = std::make_shared<QuickViewTutorial>(overlayHost(), result, close);
    const auto press = makeDeepOrLongPress({});
    // The recogniser owns this action, so it is captured by reference; a shared pointer would make
    // it keep itself alive.
    press->addAction(guarded(this, [this, &press = *press, hotel, result = Weak<const UIView>(&result)] {
        tutorialPressChanged(press, hotel, result.get());
    }));
    tutorialSourceView_ = std::make_shared<UIView>(result.convertRectTo(result.bounds(), &overlayHost()));
    tutorialSourceView_->addGestureRecognizer(press);
    tutorialSourceView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(close));
    overlayHost().addSubview(tutorialSourceView_);
}

void RZHotelQuickViewPresenter::tutorialPressChanged(UIGestureRecognizer &press, const std::shared_ptr<Hotel> &hotel,
                                                     const UIView *result)
{
    if (press.state() != UIGestureState::Began)
        return pressChanged(press);
    trackCustomGoal(3, quickViewTutorialExperiment);
    // Only the tutorial goes now. tutorialSourceView_ has to stay, as it carries the recogniser of
    // the running press, and it also stands in for a result that no longer exists.
    tutorial_ = nullptr;
    pressBegan(press, hotel, result ? *result : *tutorialSourceView_);
}

void RZHotelQuickViewPresenter::hideTutorial()
{
    tutorial_ = nullptr;
    if (const auto view = std::exchange(tutorialSourceView_, nullptr))
        view->removeFromSuperview();
}
