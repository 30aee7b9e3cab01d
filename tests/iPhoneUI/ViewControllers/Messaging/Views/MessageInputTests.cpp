/*
 * Types, taps and switches tabs in a message bar and checks its height, its texts and the keyboard
 * below it. WritingScreen hands its tab view to the platform as accessory view and is delegate of
 * both the tabs and the input, so a tap on a tab comes back to it and decides what stands in the
 * keyboard's place. Its two lists, sent and selected, are what the tests compare afterwards. The
 * fixture opens the screen and makes it first responder before a test measures anything.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GAccessoryTabView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GInputViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputView.h"

#include <QInputMethodEvent>

namespace {

// A screen with the tabs as its accessory view, as a conversation has them.
class WritingScreen : public UIViewController, public P2GMessageInputViewDelegate, public P2GAccessoryTabViewDelegate
{
public:
    WritingScreen()
    {
        requests->setText("Choose a request");
        input->setDelegate(this);
        // The position in this list is the index that accessoryTabViewDidSelectViewAtIndex()
        // receives: 0 for the message bar, 1 for the label.
        tabs->setTabs({{QChar(0xB343), "Message", input}, {QChar(0xB350), "Requests", requests}});
        tabs->setDelegate(this);
    }
    bool canBecomeFirstResponder() const override { return true; }
    std::shared_ptr<UIView> inputAccessoryView() const override { return tabs; }

    void messageInputViewDidFinishInputText(P2GMessageInputView &, const QString &text) override { sent << text; }
    // Index 1 puts a menu in the keyboard's place, and null for index 0 brings the keys back. The
    // text view is made first responder last, so that one of the two is shown even if no field had
    // the focus.
    void accessoryTabViewDidSelectViewAtIndex(P2GAccessoryTabView &, int index) override
    {
        selected.push_back(index);
        const auto menu = std::make_shared<UIViewController>();
        menu->setTitle("Menu");
        input->setTextViewInputViewController(index == 1 ? std::make_shared<P2GInputViewController>(menu) : nullptr);
        input->makeTextViewBecomeFirstResponder();
    }

    const std::shared_ptr<P2GMessageInputView> input = std::make_shared<P2GMessageInputView>(120, 44);
    const std::shared_ptr<UILabel> requests = std::make_shared<UILabel>();
    const std::shared_ptr<P2GAccessoryTabView> tabs = std::make_shared<P2GAccessoryTabView>();
    QStringList sent;
    std::vector<int> selected;
};

class MessageInputTests : public ScreensUnderTest
{
protected:
    MessageInputTests()
    {
        driver.open(screen);
        screen->becomeFirstResponder();
        driver.settle();
    }
    double height() const { return screen->tabs->bounds().height(); }

    const std::shared_ptr<WritingScreen> screen = std::make_shared<WritingScreen>();
};

} // namespace

TEST_F(MessageInputTests, GrowsWithTextAndShrinksWhenSent)
{
    // Measured before the field has the focus and compared again at the end while it has it, so
    // the focus alone must not change the height either.
    const double empty = height();
    const Control send = driver.find(button("Send"));
    driver.tap(field("Write a message"));
    driver.type("  \n ");
    EXPECT_FALSE(send.isEnabled());
    driver.type("Hello");
    driver.settle();
    EXPECT_GT(height(), empty);
    // The accessory view counts as part of the keyboard's frame, so both tops must be equal once
    // the tabs are converted to window coordinates.
    EXPECT_EQ(UIKeyboard::shared().frame().top(), screen->tabs->convertRectTo(screen->tabs->bounds(), nullptr).top());
    // Together with the text typed before, nine line breaks make ten lines, more than fit, so the
    // height stops at the 120 given to the input.
    driver.type("\n\n\n\n\n\n\n\nthere ");
    driver.settle();
    EXPECT_EQ(height(), 120);
    driver.saveScreenshot("Message input, full");
    send.tap();
    driver.settle();
    // Blanks and line breaks are trimmed at both ends, while the eight breaks inside the text are
    // kept.
    EXPECT_EQ(screen->sent, QStringList("Hello\n\n\n\n\n\n\n\nthere"));
    EXPECT_EQ(height(), empty);
    EXPECT_FALSE(send.isEnabled());
    EXPECT_TRUE(screen->input->textViewIsFirstResponder());
}

TEST_F(MessageInputTests, GrowsWithComposedText)
{
    const double empty = height();
    driver.tap(field("Write a message"));
    // The thirty characters are sent as preedit text and never committed, so the bar has to
    // measure text that is still being composed.
    UIApplication::shared().sendInputMethod(QInputMethodEvent(QString(30, u'あ'), {}));
    driver.settle();
    EXPECT_GT(height(), empty);
    driver.saveScreenshot("Message input, composed text");
}

TEST_F(MessageInputTests, TabsAboveTheBarExchangeContentAndKeyboard)
{
    driver.tap(field("Write a message"));
    driver.type("A draft");
    driver.tap(button("Requests"));
    driver.settle();
    driver.saveScreenshot("Message input, requests");
    EXPECT_TRUE(driver.find(button("Requests")).isSelected());
    EXPECT_TRUE(driver.sees("Choose a request"));
    EXPECT_FALSE(driver.sees(button("Send")));
    EXPECT_FALSE(driver.sees(button("space")));
    driver.tap(button("Message"));
    // A tap on the tab that is already selected is reported too, hence the second 0 in the list
    // below.
    driver.tap(button("Message"));
    driver.settle();
    EXPECT_EQ(screen->selected, (std::vector{1, 0, 0}));
    EXPECT_EQ(driver.find(field("Write a message")).value(), "A draft");
    EXPECT_TRUE(driver.sees(button("space")));

    screen->tabs->setCollapsed(true);
    driver.settle();
    EXPECT_EQ(height(), 0);
    EXPECT_FALSE(driver.sees(button("Requests")));
    screen->tabs->setCollapsed(false);
    screen->tabs->deselectAll();
    driver.settle();
    EXPECT_EQ(screen->tabs->selectedView(), nullptr);
    EXPECT_TRUE(driver.sees(button("Send a request")));
}

TEST_F(MessageInputTests, NoLineSeparatesSelectedTabFromItsViewAtFractionalScales)
{
    for (const double scale : {1.25, 1.5, 1.75}) {
        UIScreen::main().resize(UIScreen::main().bounds().size(), scale);
        driver.settle();
        const QImage image = UIScreen::main().picture();
        // The point is converted in points and then scaled to pixels: 8 points are 10, 12 and 14
        // pixels at the three scales. An edge that falls between two pixels could show as a
        // blended line, so three rows above it and three from it downwards must have the plain
        // colour.
        const QPoint edge = (screen->tabs->convertPointTo({8, 0}, nullptr) * scale).toPoint();
        for (int y = edge.y() - 3; y < edge.y() + 3; ++y)
            EXPECT_EQ(image.pixelColor(edge.x(), y), resvanaGrayColor04()) << scale << ' ' << y - edge.y();
    }
}
