/*
 * Runs the calls that change or extend a reservation against a listening server and checks both
 * what they send and how they judge the reply. A test puts the reply into said, makes the call
 * through errorOf, which yields the error it ended with, and then reads the received request back
 * through argument(), query(), request() or body(). These describe the latest request, so they are
 * read before the next call.
 */
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ListeningServer.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/ReservationCalls/ResvanaChangeRequests.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Networking/ReservationCalls/StayRequests.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Support/Printing.h"

class ReservationCallsTests : public ListeningServer
{
protected:
    // For requests that are expected to succeed: an error fails the test here, and the caller goes
    // on to look at what was sent.
    static void send(const RZKRequisition &request)
    {
        EXPECT_FALSE(errorOf([&](auto done) { return backend().send(request, done); }));
    }

    // The pincode is text, so its leading zeros have to arrive unchanged.
    const ResvanaCredentials resvana{"1234567890", "0042"};
};

TEST_F(ReservationCallsTests, RoomChangeNamesOnlyWhatDiffers)
{
    const RoomGuestDetails current{"Ada", 2};
    // Each case pairs the wanted details with the expected list of changes. In the second, the
    // empty name doesn't count as a change from "Ada", so only the smoking preference is named.
    const std::pair<RoomGuestDetails, const char *> cases[] = {
        {{"Ada", 2}, ""},
        {{"", 2, "1"}, "smoking_preference"},
        {{"Mary", 1, "2"}, "guest_name,nr_guests,smoking_preference"}};
    for (const auto &[wanted, change] : cases) {
        send(changeRoomRequest(resvana, 5, current, wanted));
        EXPECT_EQ(argument("change"), change);
        // The number of guests is sent even when it isn't among the changes.
        EXPECT_EQ(argument("nr_guests").toInt(), wanted.numberOfGuests);
        EXPECT_EQ(argument("pincode"), "0042");
    }
}

TEST_F(ReservationCallsTests, UpdateFailsWithoutSuccessStatus)
{
    const auto request = [&](auto done) { return requestPretripEmail(resvana.number, done); };
    // None of these has the status "success": an object without a status, a list, another status,
    // and an error with a code.
    for (const char *response : {"{}", "[1]", R"({"status": "error"})", R"({"code": 5, "message": "No"})"}) {
        said = response;
        EXPECT_TRUE(errorOf(request)) << response;
    }
    said = R"({"status": "success"})";
    EXPECT_FALSE(errorOf(request));
    EXPECT_EQ(argument("bn"), resvana.number);
}

TEST_F(ReservationCallsTests, BothClientsSendAnEmptyTravelPurpose)
{
    said = R"({"status": "success", "data": {"travel_purpose": "leisure"}})";
    // The two variants of the experiment select the two clients, and both have to behave alike.
    for (const int client : {0, 1}) {
        const ExperimentVariant variant("modern_travel_purpose_update", client);
        EXPECT_FALSE(errorOf([&](auto done) {
            return updateTravelPurpose(resvana, TravelPurpose::NotGiven,
                                       [done](TravelPurpose confirmed, const Error &error) {
                                           // The callback gets the purpose that the server
                                           // confirmed, not the NotGiven that was sent.
                                           EXPECT_EQ(confirmed, TravelPurpose::Leisure);
                                           done(error);
                                       });
        }));
        // Presence is checked apart from the value, to tell an empty argument from one that was
        // left out.
        EXPECT_TRUE(query().hasQueryItem("travel_purpose")) << client;
        EXPECT_EQ(argument("travel_purpose"), "");
    }
}

TEST_F(ReservationCallsTests, SurveySendsAZeroScoreAndLogsTheOutcome)
{
    // Each reply leads to an event of its own: success, an object without a status, JSON that
    // isn't an object, and text that isn't JSON. That is why each event is expected exactly once.
    const std::pair<const char *, const char *> cases[] = {{R"({"status": "success"})", "nps_feedback"},
                                                           {"{}", "nps_error_no_success"},
                                                           {"[]", "nps_error_bad_response"},
                                                           {"<", "nps_error"}};
    for (const auto &[response, event] : cases) {
        said = response;
        const Error error = errorOf([&](auto done) { return submitNetPromoterScore(resvana, 0, done); });
        // Only the first reply counts as success.
        EXPECT_EQ(bool(error), said != cases[0].first);
        // A score of 0 is a real answer and must not be dropped as if it were missing.
        EXPECT_EQ(argument("nps"), "0");
        EXPECT_EQ(RZSkrellManager::sharedSkrellManager().numberOfSkrells(event), 1) << event;
    }
}

TEST_F(ReservationCallsTests, PostsThePassCardInTheBodyToTheSecureHost)
{
    CreditCard card;
    card.number = "4111111111111111";
    card.setExpireMonth(4, 2031);
    send(*attractionPassRequest(resvana, card));
    EXPECT_EQ(request().path, "/secure/json/mobile.attractionsGeneratePassWithCC");
    EXPECT_EQ(body()["cc_expiry"], "2031-04");
    EXPECT_EQ(body()["cc_number"], card.number);

    // The card keeps its number, but a stored card's id takes precedence: the request goes to
    // another method, sends the id "77" as the number 77 and leaves the card number out.
    card.storedCardId = "77";
    send(*attractionPassRequest(resvana, card));
    EXPECT_EQ(request().path, "/secure/json/mobile.attractionsGeneratePassWithStoredCC");
    EXPECT_EQ(body()["cc_id"], 77);
    EXPECT_FALSE(body().contains("cc_number"));
}
