/*
 * Presents popups over a plain root controller on a simulated screen and checks how they close,
 * where they sit and how they react to the keyboard and to rotation. Tests hand content to
 * present(), act through the driver, then read the popup's frame or the shared events log. Action
 * handlers append their title to that log and the dismiss handler appends "gone", so the order of
 * entries shows which ran first. Layout and transitions need driver.settle() before their result
 * is read.
 */
#include "UI/Presentation/Popups/RZPopupController.h"

#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"
#include "UI/Presentation/Popups/RZPopupAlertController.h"
#include "UI/Presentation/Popups/RZPopupView.h"

#include <gtest/gtest.h>

namespace {

// Popup content with a single text field, a fixed width of 280 and a height the test picks. The
// height constraint has priority 700, below required, so a form taller than the screen is squeezed
// instead of conflicting with the popup's own limits.
class Form : public UIViewController, public RZPopupContent
{
public:
    explicit Form(double height)
    {
        setTitle("Tell us more");
        field->setPlaceholder("Your words");
        view()->setTranslatesAutoresizingMaskIntoConstraints(false);
        field->setFrame({10, 10, 200, 30});
        view()->addSubview(field);
        activate({view()->width() == 280, (view()->height() == height).withPriority(700)});
    }
    std::shared_ptr<UITextField> field = std::make_shared<UITextField>();
};

class RZPopupControllerTests : public testing::Test
{
protected:
    RZPopupControllerTests() { driver.open(root); }

    std::shared_ptr<RZPopupAction> action(const QString &title, bool dismissOnSelect)
    {
        // The suffix is decided when the handler runs, not when the action is made: it is added
        // only if root still presents something at that moment. That tells an action run over an
        // open popup from one run after dismissal.
        return std::make_shared<RZPopupAction>(
            title, [this, title] { events << title + (root->presentedViewController() ? " while it is there" : ""); },
            dismissOnSelect);
    }
    template <class Content>
    std::shared_ptr<RZPopupController> present(const std::shared_ptr<Content> &content)
    {
        const auto popup = std::make_shared<RZPopupController>(content);
        popup->setPopupControllerDidDismissHandler([this] { events << "gone"; });
        root->presentViewController(popup, true);
        driver.settle();
        return popup;
    }
    QRectF frameOf(RZPopupController &popup) const { return popup.popupView().frame(); }

    Driver driver;
    std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
    QStringList events;
};

} // namespace

TEST_F(RZPopupControllerTests, DismissingActionsRunAfterDismissal)
{
    const auto content = std::make_shared<RZPopupAlertController>(UIImage(), "May we use your location?");
    const auto settings = action("Go to Settings", true);
    content->setPopupActions({settings, action("Why?", false)});
    content->setPreferredPopupAction(settings);
    present(content);
    const QRectF first = driver.find(button("Go to Settings")).frame(), second = driver.find(button("Why?")).frame();
    EXPECT_DOUBLE_EQ(second.top(), first.bottom() + 16);

    driver.tap("Why?");
    // std::exchange empties the log while reading it, so the next check sees nothing but the
    // events of the next tap.
    EXPECT_EQ(std::exchange(events, {}), QStringList{"Why? while it is there"});
    driver.tap("Go to Settings");
    // The dismiss handler comes first, and the missing suffix shows that root had already let go
    // of the popup when the action ran.
    EXPECT_EQ(events, (QStringList{"gone", "Go to Settings"}));
}

TEST_F(RZPopupControllerTests, CallsDismissHandlerOnceForAnyDismissal)
{
    const std::function<void(RZPopupController &)> ways[] = {
        [&](auto &) { driver.tap("Close"); },
        [&](auto &) { driver.tap(QPointF(5, 300)); },
        [&](auto &) { root->dismissViewController(true); },
        [&](auto &) { root->dismissViewController(false); },
        [&](auto &popup) {
            // The second call comes with no settling in between and must not report a second
            // dismissal.
            popup.dismiss();
            popup.dismiss();
        },
        [&](auto &popup) { // covered by another controller
            popup.presentViewController(std::make_shared<UIViewController>(), false);
            driver.settle();
            root->dismissViewController(true);
        },
    };
    for (const auto &leave : ways) {
        const auto popup = present(std::make_shared<Form>(200));
        // A tap inside the popup must leave it open, unlike the tap beside it.
        driver.tap(frameOf(*popup).center()); // ignored
        driver.settle();
        EXPECT_TRUE(events.isEmpty());
        leave(*popup);
        driver.settle();
        EXPECT_EQ(std::exchange(events, {}), QStringList{"gone"});
        EXPECT_EQ(root->presentedViewController(), nullptr);
    }
}

TEST_F(RZPopupControllerTests, ThePopupStaysOnTheScreenAndFollowsItsTitle)
{
    const auto form = std::make_shared<Form>(2000);
    const auto popup = present(form);
    EXPECT_NEAR(frameOf(*popup).left(), 47.5, 0.5);
    EXPECT_EQ(frameOf(*popup).top(), 20);
    // A height of 2000 cannot fit, so the popup is held to 627 with its top at 20.
    EXPECT_EQ(frameOf(*popup).size().toSize(), QSize(280, 627));
    form->setTitle("Thank you");
    EXPECT_TRUE(driver.sees(heading("Thank you")));
    popup->popupView().setCloseButtonHidden(true);
    EXPECT_FALSE(driver.sees(button("Close")));
}

TEST_F(RZPopupControllerTests, MessageIsReadableInEveryOrientation)
{
    QImage picture(160, 120, QImage::Format_RGB32);
    const QString question = QString("May we use your location? ").repeated(4);
    const auto content = std::make_shared<RZPopupAlertController>(picture, question);
    content->setPopupActions({action("Yes", true), action("No", true)});
    present(content);
    const Control message = driver.find("May we use");
    for (const auto orientation : {UIInterfaceOrientation::Portrait, UIInterfaceOrientation::LandscapeLeft}) {
        UIScreen::main().setDeviceOrientation(orientation);
        driver.settle();
        // Asks the label how tall its text is at the width it was really given; a smaller frame
        // would cut the text off. The 1e-6 absorbs floating-point rounding.
        const double needed = message.view().sizeThatFits({message.frame().width(), 0}).height();
        EXPECT_GE(message.frame().height(), needed - 1e-6);
    }
}

TEST_F(RZPopupControllerTests, AvoidsKeyboard)
{
    const auto form = std::make_shared<Form>(160);
    const auto popup = present(form);
    const double middle = frameOf(*popup).center().y();
    EXPECT_NEAR(middle, 333.5, 0.5);
    driver.tap(field("Your words"));
    const double keyboard = UIKeyboard::shared().frame().height();
    // The popup rises by the keyboard's height, but its top may not go above 20, so its centre is
    // at least 20 plus half its height. For a popup 160 high that floor is 100: a keyboard of 200
    // gives 333.5 - 200 = 133.5, while one of 250 would give 83.5 and is held at 100.
    const double lifted = std::max(middle - keyboard, 20 + frameOf(*popup).height() / 2);
    EXPECT_NEAR(frameOf(*popup).center().y(), lifted, 0.5);
    form->field->reloadInputViews(); // posts the keyboard notification again
    driver.settle();
    // The lift is measured from the resting place, so a repeated notification must not add to it.
    EXPECT_NEAR(frameOf(*popup).center().y(), lifted, 0.5);

    UIScreen::main().setDeviceOrientation(UIInterfaceOrientation::LandscapeLeft);
    driver.settle();
    EXPECT_EQ(frameOf(*popup).top(), 20);
    // The field still has focus here, so turning back must bring back the lifted position, not the
    // resting one.
    UIScreen::main().setDeviceOrientation(UIInterfaceOrientation::Portrait);
    driver.settle();
    EXPECT_NEAR(frameOf(*popup).center().y(), lifted, 0.5);
    form->field->resignFirstResponder();
    driver.settle();
    EXPECT_NEAR(frameOf(*popup).center().y(), middle, 0.5);
}
