/*
 * Covers a modal frame that wraps content in a navigation stack of its own, with an optional
 * header. The fixture opens a navigation controller whose root is the presenting screen, and
 * show() wraps the shared content, presents the modal and settles. From there the tests follow the
 * layout, the hand-over of pushed controllers to the stack below, the completion of dismissals and
 * the shift for the keyboard. The content is shared, so a test that shows it again has to free it
 * from the old modal first.
 */
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/TextInput/UITextField.h"
#include "Support/Driver.h"
#include "UI/Presentation/Panels/RZModalPresentationNavigationController.h"

#include <gtest/gtest.h>

namespace {

using HeaderStyle = RZModalPresentationHeaderStyle;

class RZModalPresentationViewControllerTests : public testing::Test
{
protected:
    RZModalPresentationViewControllerTests()
    {
        content->setTitle("Terms");
        content->view()->setBackgroundColor(Qt::white);
        driver.open(navigation);
    }

    std::shared_ptr<RZModalPresentationViewController> show(HeaderStyle style = HeaderStyle::AboveContent,
                                                            bool fitsContent = false)
    {
        auto modal = std::make_shared<RZModalPresentationViewController>(content, style);
        // Set before presenting, so the first layout already uses it.
        modal->setAutoAdjustMarginHeightForPresentedController(fitsContent);
        screen->presentViewController(modal, true);
        driver.settle();
        return modal;
    }

    Driver driver{{320, 700}};
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<UINavigationController> navigation = std::make_shared<UINavigationController>(screen);
    const std::shared_ptr<UIViewController> content = std::make_shared<UIViewController>();
};

} // namespace

TEST_F(RZModalPresentationViewControllerTests, HeaderIsAboveOverOrHidden)
{
    // The number is where the content starts inside the modal. A header above takes 40 and leaves
    // 600 - 40 = 560; a header over the content, or none, leaves the full 600.
    const std::pair<HeaderStyle, double> cases[] = {
        {HeaderStyle::AboveContent, 40}, {HeaderStyle::OverContent, 0}, {HeaderStyle::None, 0}};
    for (const auto &[style, top] : cases) {
        const auto modal = show(style);
        // The margins are 20 at the sides and 50 above and below: 320 - 40 = 280 and 700 - 100 =
        // 600.
        EXPECT_EQ(modal->view()->frame(), QRectF(20, 50, 280, 600));
        EXPECT_EQ(modal->rootViewController()->view()->frame(), QRectF(0, top, 280, 600 - top));
        EXPECT_EQ(driver.sees(heading("Terms")), style != HeaderStyle::None);
        driver.wait(1); // the place of the last tap
        // The modal starts at y = 50, so this tap is outside it.
        driver.tap(QPointF(160, 20));
        driver.settle();
        EXPECT_FALSE(modal->isVisible());
        // Takes the content out of the closed modal's stack, so that the next round can put it
        // into a new one.
        modal->rootViewController()->setViewControllers({});
    }
}

TEST_F(RZModalPresentationViewControllerTests, CanFitHeightToContent)
{
    content->setPreferredContentSize({0, 300});
    const auto modal = show(HeaderStyle::AboveContent, true);
    // The header is added to the preferred height, 300 + 40 = 340, and the result is centred: (700
    // - 340) / 2 = 180. In a window 600 high the top becomes 130. The preferred width of 0 has no
    // effect.
    EXPECT_EQ(modal->view()->frame(), QRectF(20, 180, 280, 340));
    driver.window()->transitionToSize({320, 600}, 0.3);
    driver.settle();
    EXPECT_EQ(modal->view()->frame(), QRectF(20, 130, 280, 340));
}

TEST_F(RZModalPresentationViewControllerTests, PushContinuesOnParentStack)
{
    const auto modal = show();
    const auto next = std::make_shared<UIViewController>();
    // The push is made on the modal's own stack, yet the new controller has to arrive on the stack
    // that lies below, and the modal has to close.
    modal->rootViewController()->pushViewController(next, true);
    driver.settle();
    EXPECT_FALSE(modal->isVisible());
    EXPECT_EQ(navigation->topViewController(), next);
}

TEST_F(RZModalPresentationViewControllerTests, DismissingAlwaysCompletes)
{
    using Modal = RZModalPresentationViewController;
    std::vector<std::shared_ptr<UINavigationController>> below;
    const auto note = [&](const auto &controller) { below.push_back(controller); };
    // The content is not in a modal yet. The handler still has to run, at once and with a null
    // controller, so callers can rely on it to continue.
    Modal::dismissViewController(*content, true, note);
    EXPECT_EQ(below, (std::vector<std::shared_ptr<UINavigationController>>{nullptr}));

    const auto modal = show();
    EXPECT_TRUE(Modal::isViewControllerContainedInModalPresentation(*content));
    Modal::dismissViewController(*content, true, note);
    driver.settle();
    // With a modal open, the handler receives the navigation controller the modal was presented
    // over.
    EXPECT_EQ(below.back(), navigation);
    EXPECT_FALSE(modal->isVisible());

    // Over a screen without a navigation controller.
    const auto plain = std::make_shared<UIViewController>();
    driver.open(plain);
    const auto other = std::make_shared<Modal>(std::make_shared<UIViewController>());
    plain->presentViewController(other, false);
    driver.settle();
    Modal::dismissViewController(*other->originalViewController(), true, note);
    driver.settle();
    // The third call is the one over the plain screen. Only the fact that it came is checked, not
    // which controller it got.
    EXPECT_EQ(below.size(), 3u);
    EXPECT_FALSE(other->isVisible());
}

TEST_F(RZModalPresentationViewControllerTests, KeepsActiveInputAboveKeyboard)
{
    // The field ends at 540 in the content, which is 50 + 40 + 540 = 630 in a window of 700, low
    // enough for the keyboard to cover it.
    const auto text = std::make_shared<UITextField>(QRectF(20, 500, 240, 40));
    text->setAccessibilityLabel("Name");
    content->view()->addSubview(text);
    const auto modal = show();
    const QRectF before = modal->view()->frame();
    driver.tap(field("Name"));
    driver.settle();
    const double moved = modal->view()->frame().top();
    EXPECT_LT(moved, before.top());
    EXPECT_LE(driver.find(field("Name")).frame().bottom(), UIKeyboard::shared().frame().top());
    // A repeated notification with an unchanged keyboard must not move the modal a second time.
    // The shift has to be worked out from the resting place, not added to the current one.
    NotificationCenter::post(UIKeyboardWillChangeFrameNotification);
    driver.settle();
    EXPECT_EQ(modal->view()->frame().top(), moved);
    text->resignFirstResponder();
    driver.settle();
    // The whole frame is compared, so neither the shift nor a changed height may remain.
    EXPECT_EQ(modal->view()->frame(), before);
}
