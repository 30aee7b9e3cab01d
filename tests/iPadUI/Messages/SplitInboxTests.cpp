/*
 * Shows the inbox beside the open thread on a tablet and checks that the two stay in step. Tests
 * refresh the inbox first and then create the split screen, which opens the first thread by
 * itself. One test follows selection and thread through taps and a new message, the other measures
 * the room between inbox and keyboard.
 */
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIScreen.h"
#include "iPadUI/Messages/P2GIpadMessagesViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxUnderTest.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

namespace {

class SplitInboxTests : public InboxUnderTest
{
protected:
    SplitInboxTests()
    {
        KeyValueStorage::defaultStorage().storeObject(true, "user_shown_push_modal");
        useTablet({1024, 768});
    }

    // The thread's side is the last of the split's controllers. Comparing this pointer before and
    // after an event tells whether the screen was kept or built again.
    std::shared_ptr<UIViewController> shownThread() const { return split->viewControllers().back(); }
    QString shownIdentifier() const
    {
        // Casting to a reference throws if that side isn't a navigation controller. If its top
        // screen isn't a thread, the identifier is empty.
        const auto &navigation = dynamic_cast<UINavigationController &>(*shownThread());
        const auto thread = std::dynamic_pointer_cast<P2GMessageThreadViewController>(navigation.topViewController());
        return thread ? thread->messageThreadViewModel()->threadIdentifier() : QString();
    }

    std::shared_ptr<P2GIpadMessagesViewController> split;
};

} // namespace

TEST_F(SplitInboxTests, KeepsTheOpenThreadWhenTheInboxChanges)
{
    refreshInbox();
    split = std::make_shared<P2GIpadMessagesViewController>();
    driver.open(split);
    driver.settle();
    // Kept as copies, since the rows change places later in the test.
    const QString first = inbox()[0].messageThread.identifier, second = inbox()[1].messageThread.identifier;
    EXPECT_EQ(shownIdentifier(), first);
    EXPECT_TRUE(rows().at(0).isSelected());
    rows().at(1).tap();
    EXPECT_EQ(shownIdentifier(), second);
    const auto shown = shownThread();
    // Tapping the row of the open thread again must not build a new screen.
    rows().at(1).tap();
    EXPECT_EQ(shownThread(), shown);
    Driver::saveScreenshot("Split inbox");

    // The property's message moves the second thread to the top of the inbox. The selection has to
    // go along from row 1 to row 0, while the same thread screen stays open.
    control("writeAsProperty", {{"bn", second}, {"text", "Hello"}});
    refreshInbox();
    EXPECT_EQ(shownThread(), shown);
    EXPECT_TRUE(rows().at(0).isSelected());
    EXPECT_FALSE(rows().at(1).isSelected());
}

TEST_F(SplitInboxTests, InboxEndsAboveTheKeyboardOfTheThread)
{
    refreshInbox();
    split = std::make_shared<P2GIpadMessagesViewController>();
    driver.open(split);
    driver.waitFor(button("Requests"));
    driver.settle();
    // Negative if the keyboard covers the button: a keyboard from 400 down and a button ending at
    // 410 give -10. Both are looked up at each call, so it can be used again after turning.
    const auto spaceBelowInbox = [this] {
        return UIKeyboard::shared().frame().top() - driver.find(button("All my reservations")).frame().bottom();
    };
    EXPECT_GE(spaceBelowInbox(), 0);
    Driver::saveScreenshot("Split inbox, keyboard");
    const double space = spaceBelowInbox();
    UIScreen::main().resize({768, 1024}, UIScreen::main().scale());
    driver.settle();
    Driver::saveScreenshot("Split inbox, keyboard, turned");
    EXPECT_NEAR(spaceBelowInbox(), space, 1);
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_GE(spaceBelowInbox(), 0);
    Driver::saveScreenshot("Split inbox, input bar");
}
