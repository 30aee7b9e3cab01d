#pragma once

#include "iPhoneUI/ViewControllers/QuickView/Card/RZHotelQuickViewController.h"

class QuickViewBackdrop;
class QuickViewTutorial;
class RZFadeTransparentTransitionDelegate;

inline constexpr std::string_view quickViewExperiment = "ios_uf_sr_peek_pop_iphone";
inline constexpr std::string_view quickViewTutorialExperiment = "ios_uf_sr_peek_pop_tutorial_iphone";

// Turns a deep or long press on a result into the quick view, and shows the tutorial for it.
class RZHotelQuickViewPresenter : public Object, public RZHotelQuickViewControllerDelegate
{
public:
    // Its overlays go into the screen's navigation controller. The callback opens the property's page.
    RZHotelQuickViewPresenter(UIViewController &presenterViewController,
                              std::function<void(const std::shared_ptr<Hotel> &)> wantsToShowHotel);
    ~RZHotelQuickViewPresenter() override;

    // For a recogniser from makeDeepOrLongPress(). Only one press is handled at a time.
    void pressBegan(UIGestureRecognizer &press, const std::shared_ptr<Hotel> &hotel, const UIView &sender);
    void pressChanged(UIGestureRecognizer &press);

    bool isReadyToShowTutorial() const { return !backdrop_; }
    void showTutorialForView(const UIView &result, const std::shared_ptr<Hotel> &hotel);
    void hideTutorial();

    void panGestureEnded() override { handleEndGesture(); }
    void userWantsToDismiss() override { handleEndGesture(); }
    void deepPressGestureEnded() override { reallyLongPress(); }
    void wishlistButtonTapped() override;
    void detailsButtonTapped() override;
    void hotelQuickViewControllerWillBeDismissed() override { removeOverlays(); }

private:
    UIView &overlayHost() const;
    void presentQuickView();
    void handleGestureChange(UIGestureRecognizer &press);
    bool reallyLongPress();
    void handleEndGesture();
    void dismissQuickViewController(std::function<void()> completion = {});
    void showHotel();
    void removeOverlays();
    void tutorialPressChanged(UIGestureRecognizer &press, const std::shared_ptr<Hotel> &hotel, const UIView *result);

    UIViewController &presenterViewController_;
    const std::function<void(const std::shared_ptr<Hotel> &)> wantsToShowHotel_;
    const std::shared_ptr<RZFadeTransparentTransitionDelegate> animationTransitioningDelegate_;
    Weak<UIGestureRecognizer> currentPress_;
    std::shared_ptr<Hotel> hotel_;
    QPointF pressStart_; // in the window
    std::shared_ptr<QuickViewBackdrop> backdrop_;
    std::shared_ptr<RZHotelQuickViewController> quickViewController_;
    double presentationTime_ = 0;
    std::shared_ptr<QuickViewTutorial> tutorial_;
    std::shared_ptr<UIView> tutorialSourceView_; // receives the press that the tutorial teaches
};
