/*
 * Runs modal presentations with custom animators in a 320 by 568 window and checks frames, opacity
 * and the view hierarchy at chosen moments. The fixture gives screen a transitioning delegate
 * whose two animators a test fills in before it calls present() or dismiss(). The waits are picked
 * to fall inside or after an animation, so a new duration in an animator means revisiting them.
 * The last test leaves screen aside and brings its own controller and delegate.
 */
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIViewController.h"
#include "Support/Driver.h"
#include "UI/Presentation/Transitions/RZFadeInAnimationController.h"
#include "UI/Presentation/Transitions/RZFadeTransparentTransitionDelegate.h"
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionDismiss.h"
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionPresent.h"
#include "UI/Presentation/Transitions/RZZoomAnimatedTransition.h"

#include <gtest/gtest.h>

namespace {

// Hands out whatever animators the test has stored and ignores the controllers passed in. The
// members are read at the moment of the request, so coming has to be set before present() and
// going before dismiss().
class Transitions : public Object, public UIViewControllerTransitioningDelegate
{
public:
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override
    {
        return coming;
    }
    Animator animationControllerForDismissedController(const Controller &) override { return going; }

    Animator coming, going;
};

class TransitionTests : public testing::Test
{
protected:
    TransitionTests()
    {
        driver.open(root);
        screen->setModalPresentationStyle(UIModalPresentationStyle::Custom);
        screen->setTransitioningDelegate(transitions);
    }
    void present() { root->presentViewController(screen, true); }
    void dismiss() { root->dismissViewController(true); }

    Driver driver{{320, 568}};
    std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
    std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    std::shared_ptr<Transitions> transitions = std::make_shared<Transitions>();
};

} // namespace

TEST_F(TransitionTests, ModalPopupIsInsetAndRemovesDimmingViewOnDismissal)
{
    const auto coming = std::make_shared<RZModalPopupAnimatedTransitionPresent>();
    const auto shade = coming->shadeView();
    shade->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { dismiss(); }));
    // Margins of 20 at the sides and 40 above and below leave 320 - 2 * 20 = 280 by 568 - 2 * 40 =
    // 488, the frame expected below.
    coming->setMarginSize({20, 40});
    transitions->coming = coming;
    transitions->going = std::make_shared<RZModalPopupAnimatedTransitionDismiss>();
    present();
    driver.wait(0.1);
    EXPECT_TRUE(screen->view()->layer()->isAnimating());
    driver.wait(0.4);
    EXPECT_EQ(screen->view()->frame(), QRectF(20, 40, 280, 488));
    EXPECT_EQ(screen->view()->layer()->cornerRadius(), 5);
    EXPECT_EQ(shade->alpha(), 0.5);

    // The point (10, 10) lies in the margin outside the popup, so the tap reaches the shade, whose
    // recognizer calls dismiss().
    driver.tap(QPointF(10, 10));
    driver.wait(0.5);
    EXPECT_EQ(shade->superview(), nullptr);
    EXPECT_EQ(root->presentedViewController(), nullptr);
}

TEST_F(TransitionTests, ZoomsBackToSourceFrame)
{
    const auto going = std::make_shared<RZZoomAnimatedTransition>();
    going->setIsPop(true);
    going->setStartFrame({0, 0, 320, 568});
    going->setEndFrame({20, 100, 80, 60});
    transitions->going = going;
    // coming is still null here, so the test supplies an animator for the way back alone.
    present();
    driver.settle();
    dismiss();
    // The frame is read before the extra 0.1 s, by the end of which the dismissal must be
    // complete.
    driver.wait(0.29);
    EXPECT_EQ(screen->view()->frame(), QRectF(20, 100, 80, 60));
    driver.wait(0.1);
    EXPECT_EQ(root->presentedViewController(), nullptr);
    EXPECT_EQ(root->view()->window(), driver.window().get());
}

TEST_F(TransitionTests, FadeEndsAtFinalFrame)
{
    // One animator object serves both directions, so nothing it keeps from the presentation may
    // disturb the dismissal.
    transitions->coming = transitions->going = std::make_shared<RZFadeInAnimationController>();
    present();
    driver.wait(0.1);
    // The opacity on its way is needed here, because alpha() may already report the final 1 while
    // the fade is still running.
    const double opacity = screen->view()->layer()->presented("opacity").toDouble();
    EXPECT_TRUE(opacity > 0 && opacity < 1);
    driver.wait(0.4);
    EXPECT_EQ(screen->view()->frame(), root->view()->frame());
    EXPECT_EQ(screen->view()->alpha(), 1);
    dismiss();
    driver.wait(0.4);
    EXPECT_EQ(screen->view()->superview(), nullptr);
}

TEST_F(TransitionTests, MainViewMovesIntoPlaceAndDismissesFaster)
{
    class QuickView : public UIViewController, public RZFadeTransparentAnimationProtocol
    {
    public:
        void viewDidLoad() override { view()->addSubview(main); }
        std::shared_ptr<UIView> mainView() const override { return main; }
        QPointF startAnimationPoint() const override { return {10, 500}; }
        QPointF endAnimationPoint() const override { return {60, 100}; }
        std::shared_ptr<UIView> main = std::make_shared<UIView>(QRectF(0, 0, 200, 300));
    };
    const auto quickView = std::make_shared<QuickView>();
    const auto delegate = std::make_shared<RZFadeTransparentTransitionDelegate>();
    delegate->setViewsDelegate(quickView);
    quickView->setModalPresentationStyle(UIModalPresentationStyle::Custom);
    quickView->setTransitioningDelegate(delegate);
    root->presentViewController(quickView, true);
    // The presentation must still be running after 0.39 s and have placed the main view by 0.49 s,
    // whereas the dismissal below gets 0.2 s in total.
    driver.wait(0.39);
    EXPECT_TRUE(quickView->isBeingPresented());
    driver.wait(0.1);
    // The view takes its origin from endAnimationPoint() and keeps its own size of 200 by 300.
    EXPECT_EQ(quickView->main->frame(), QRectF(60, 100, 200, 300));
    EXPECT_EQ(quickView->main->alpha(), 1);
    dismiss();
    driver.wait(0.2);
    EXPECT_EQ(root->presentedViewController(), nullptr);
}
