#include "Journeys/Messages/ConversationJourney.h"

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

// The conversation has a window of its own, which would cover the other screen.
TEST_F(TabletConversationTests, OpeningAnotherScreenClosesConversation)
{
    launchWithStay();
    openThread();
    EXPECT_FALSE(driver.sees(button("Search")));
    RZUI::shared().openHomePage();
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search")));
}
