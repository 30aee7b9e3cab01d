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
