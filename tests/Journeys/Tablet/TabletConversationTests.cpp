#include "Journeys/ConversationJourney.h"

class TabletConversationTests : public ConversationJourney
{
protected:
    TabletConversationTests() { useTablet(); }
};

TEST_F(TabletConversationTests, WritesAndAcceptsChargesForRequests)
{
    launchWithStay();
    writeToTheProperty();
    askForEverything();
    closeAndReadNewMessage();
}

// The thread has a window of its own.
TEST_F(TabletConversationTests, ReturnsToMainWindowAfterThread)
{
    launchWithStay();
    const auto leaveWithEscape = [this] { driver.press(Qt::Key_Escape); };
    const auto openAnotherScreen = [] { RZUI::shared().openHomePage(); };
    for (const std::function<void()> &leave :
         {std::function<void()>(leaveWithEscape), std::function<void()>(openAnotherScreen)}) {
        openThread();
        EXPECT_NE(UIApplication::shared().keyWindow(), resvana->window().get());
        leave();
        driver.settle();
        EXPECT_EQ(UIApplication::shared().keyWindow(), resvana->window().get());
        EXPECT_TRUE(driver.sees(button("Search")));
    }
}
