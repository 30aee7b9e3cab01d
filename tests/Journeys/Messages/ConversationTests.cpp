#include "Journeys/Messages/ConversationJourney.h"

class ConversationTests : public ConversationJourney
{
};

TEST_F(ConversationTests, WritesAndAcceptsChargesForRequests)
{
    launchWithStay();
    writeToTheProperty();
    askForEverything();
    closeAndReadNewMessage();
}
