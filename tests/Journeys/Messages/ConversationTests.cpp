#include "Journeys/Messages/ConversationJourney.h"

using ConversationTests = ConversationJourney;

TEST_F(ConversationTests, WritesAndAcceptsChargesForRequests)
{
    launchWithStay();
    writeToTheProperty();
    askForEverything();
    closeAndReadNewMessage();
}
