/*
 * Checks the size and place of a card container, the ways to close it and how it reacts to the
 * keyboard. Card supplies content with a known height and a text field at its lower end; show()
 * wraps a controller in a new container, presents it and waits for it to settle. The count of
 * dismissals is shared by the containers that one test shows.
 */
#include "UI/Presentation/Panels/RZCardContainerViewController.h"

#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/TextInput/UITextField.h"
#include "Support/Driver.h"
#include "UI/Presentation/Panels/RZCardContainerNavigationViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

#include <gtest/gtest.h>

namespace {

// A field at the bottom of a card of the given height.
class Card : public UIViewController, public RZPopupContent
{
public:
    explicit Card(double height) : height_(height) {}

    void viewDidLoad() override
    {
        view()->setBackgroundColor(Qt::white);
        field->setAccessibilityLabel("Comment");
        field->setTranslatesAutoresizingMaskIntoConstraints(false);
        view()->addSubview(field);
        // Names the view that has to stay visible above the keyboard; the keyboard test depends on
        // it.
        setActiveInputView(field);
        // The required constraints place the field from height_ - 40 to height_. Tying its bottom
        // to the view's bottom makes the view ask for height_, but at a lower priority, so a
        // container can still impose another height, such as 300 on a card of 200, without a
        // conflict.
        activate({
            field->leading() == view()->leading() + 20,
            field->trailing() == view()->trailing() - 20,
            field->top() == view()->top() + (height_ - 40),
            field->height() == 40,
            (field->bottom() == view()->bottom()).withPriority(UILayoutPriorityDefaultHigh),
        });
    }

    const std::shared_ptr<UITextField> field = std::make_shared<UITextField>();

private:
    const double height_;
};

class RZCardContainerViewControllerTests : public testing::Test
{
protected:
    RZCardContainerViewControllerTests() { driver.open(screen); }

    void show(const std::shared_ptr<UIViewController> &controller, const RZCardContainerOptions &options = {})
    {
        container = std::make_shared<RZCardContainerViewController>(controller, options);
        container->setDismissHandler([this] { ++dismissals; });
        screen->presentViewController(container, true);
        driver.settle();
    }

    Driver driver{{320, 600}};
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<Card> card = std::make_shared<Card>(200);
    std::shared_ptr<RZCardContainerViewController> container;
    int dismissals = 0;
};

} // namespace

TEST_F(RZCardContainerViewControllerTests, CardIsCentredAndTapOutsideClosesIt)
{
    show(card);
    // The default side insets of 20 leave 320 - 40 = 280, and the card's own height of 200 is
    // centred at (600 - 200) / 2 = 200.
    EXPECT_EQ(card->view()->frame(), QRectF(20, 200, 280, 200));
    EXPECT_EQ(cardContainerViewController(*card), container.get());
    driver.tap(QPointF(160, 250));
    EXPECT_TRUE(container->isVisible());
    driver.tap(QPointF(160, 100));
    driver.settle();
    EXPECT_FALSE(container->isVisible());
    EXPECT_EQ(dismissals, 1);
}

TEST_F(RZCardContainerViewControllerTests, HeightComesFromOptionsOrAvailableSpace)
{
    // The option wins over the card's own 200: the top is (600 - 300) / 2 = 150 and the width 320
    // - 2 * 10 = 300.
    show(card, {.cardHeight = 300, .cardEdgeInsets = {30, 10, 30, 10}, .showCloseButton = true});
    EXPECT_EQ(card->view()->frame().toRect(), QRect(10, 150, 300, 300));
    driver.tap("Close");
    EXPECT_EQ(dismissals, 1);

    // Taller than the window, so the height is cut to what the default insets of 30 leave: 600 -
    // 60 = 540.
    const auto tall = std::make_shared<Card>(900);
    show(tall);
    EXPECT_EQ(tall->view()->frame().toRect(), QRect(20, 30, 280, 540));
}

TEST_F(RZCardContainerViewControllerTests, KeepsActiveInputAboveKeyboard)
{
    show(std::make_shared<RZCardContainerNavigationViewController>(card), {.cardHeight = 500});
    card->view()->layoutIfNeeded();
    driver.tap(field("Comment"));
    driver.settle();
    // Looks the field up again at each call, because the container moves it.
    const auto bottom = [&] { return driver.find(field("Comment")).frame().bottom(); };
    const double keyboard = UIKeyboard::shared().frame().top();
    EXPECT_LE(bottom(), keyboard + 0.01);

    driver.window()->transitionToSize({320, 560}, 0.3);
    driver.settle();
    EXPECT_LE(bottom(), UIKeyboard::shared().frame().top() + 0.01);
    card->field->resignFirstResponder();
    driver.settle();
    // With the keyboard gone the card is centred in the new height: (560 - 500) / 2 = 30.
    EXPECT_EQ(container->cardController()->view()->frame().toRect(), QRect(20, 30, 280, 500));
}
