/*
 * Declares the controller of a hotel's preview card, which is driven first by the press that
 * opened it and later by gestures of its own. During that press, finger positions come in through
 * scrolledToPoint(); once it has ended with the menu visible, addGesturesForPanningAndDeepPress()
 * lets the card follow new touches. Wishes such as dismissing or opening the details go out
 * through the delegate. The fade transition reads the card view and its start and end points from
 * here.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/Buttons/RZStackedButtonModel.h"
#include "UI/Presentation/Transitions/RZFadeTransparentAnimationProtocol.h"

class Hotel;
class RZQuickGalleryViewController;
class RZStackedButtonsView;
class UIGestureRecognizer;

class RZHotelQuickViewControllerDelegate
{
public:
    virtual ~RZHotelQuickViewControllerDelegate() = default;
    virtual void panGestureEnded() = 0;
    virtual void deepPressGestureEnded() = 0;
    virtual void userWantsToDismiss() = 0;
    virtual void wishlistButtonTapped() = 0;
    virtual void detailsButtonTapped() = 0;
    virtual void hotelQuickViewControllerWillBeDismissed() = 0;
};

// The card of the quick view. Moving the finger up lifts it and brings in a menu; moving it sideways scrubs the photos.
class RZHotelQuickViewController : public UIViewController, public RZFadeTransparentAnimationProtocol
{
public:
    // The card grows from `cardOpenCenter`.
    RZHotelQuickViewController(std::shared_ptr<Hotel> hotel, int numberOfNights, const QPointF &cardOpenCenter,
                               Weak<RZHotelQuickViewControllerDelegate> delegate);

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    bool menuVisible() const { return menuVisible_; }

    // During the opening press. The points are in the view's coordinates.
    void scrolledToPoint(const QPointF &point, const QPointF &initialGestureLocation);
    void zoomCardViewWithScale(double increase);
    // After that press has ended with the menu visible.
    void addGesturesForPanningAndDeepPress();
    void getReadyToBeDismissed();

    void viewDidLoad() override;
    void viewWillLayoutSubviews() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    bool prefersStatusBarHidden() const override { return statusBarHidden_; }
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    bool shouldAutorotate() const override { return false; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }
    bool accessibilityPerformEscape() override;

    // The transition gets the live card view, not a snapshot. The pointer is const, so it stays
    // the same view for the controller's whole life.
    std::shared_ptr<UIView> mainView() const override { return cardView_; }
    QPointF startAnimationPoint() const override { return cardOpenCenter_; }
    // Unlike the start point, this one isn't fixed at construction: it is (0, 0) until cardOrigin_
    // has been set.
    QPointF endAnimationPoint() const override { return cardOrigin_; }

private:
    RZStackedButtonModel wishlistModel();
    void setLift(double lift);
    void placeViews();
    void setArrowVisible(bool isVisible);
    void setMenuVisible(bool isVisible);
    void bounceQuickViewCardToItsPlace();
    void pan();
    void tapToDismiss();

    const std::shared_ptr<Hotel> hotel_;
    const QPointF cardOpenCenter_;
    // Held weakly, so the card doesn't keep its delegate alive, and the delegate may be gone when
    // a gesture ends.
    const Weak<RZHotelQuickViewControllerDelegate> delegate_;
    // Its scrolledToPoint() wants points in the gallery view's coordinates, while the method of
    // that name here takes them in this controller's view.
    const std::shared_ptr<RZQuickGalleryViewController> galleryViewController_;
    const std::shared_ptr<UIView> cardView_, arrowView_;
    std::shared_ptr<RZStackedButtonsView> menuView_;
    std::shared_ptr<UIGestureRecognizer> panGestureRecognizer_, tapGestureRecognizer_;
    QPointF cardOrigin_, panStart_, lastPoint_;
    double lift_ = 0, liftAtGestureStart_ = 0; // above the centred position
    bool menuVisible_ = false, lastScrollHorizontally_ = false, statusBarHidden_ = true;
    // Empty until there has been a tap, which keeps "no tap yet" apart from a tap at time 0.
    std::optional<double> lastTapTime_;
    Subscription wishlistChanges_;
};
