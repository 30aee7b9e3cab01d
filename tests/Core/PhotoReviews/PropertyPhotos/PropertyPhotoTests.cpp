/*
 * Checks when RZDeeplinkPhotoUploadHandler tries again to send a photo of a property, and for
 * which user. Token requests fail or the session expires, then a connection event or a restart
 * with a new sign-in gives the next chance. The number of uploads on the server tells the outcome.
 */
#include "Core/Networking/ErrorOf.h"
#include "Core/PhotoReviews/PhotoReviewsUnderTest.h"
#include "Core/PhotoReviews/PropertyPhotos/RZDeeplinkPhotoUploadHandler.h"
#include "Core/Support/Identity/TestAccount.h"

namespace {

class PropertyPhotoTests : public PhotoReviewsUnderTest
{
protected:
    // Hides the fixture's signIn, because these tests need an account with a session token and not
    // just a user ID.
    static void signIn(qint64 account) { TestAccount::signIn(tokenFor(account), account); }
    void upload() const
    {
        // The server lists the property's ID under the reservation number. No error is expected
        // even while token requests are dropped, so success here doesn't mean that the photo has
        // arrived.
        const qint64 property = control("listReservations")[number].toMap()["hotel_id"].toLongLong();
        ASSERT_FALSE(errorOf(
            [&](auto done) { RZDeeplinkPhotoUploadHandler::instance()->uploadPhoto(picture(), property, done); }));
    }
    static qsizetype numberOfUploads() { return control("listPhotoUploads")["uploads"].toList().size(); }
};

} // namespace

TEST_F(PropertyPhotoTests, WaitsUntilServerCanBeReached)
{
    signIn(DemoAccount::Plain);
    injectFault({{"fault", "drop"}, {"calls", "mobile.getToken"}});
    upload();
    waitFor([] { return false; }, 1000); // enough for all attempts
    servers().faults().clear();
    lifecycle->run(AppEvent::ConnectionChanged);
    EXPECT_TRUE(waitFor([] { return numberOfUploads() == 1; }));
}

TEST_F(PropertyPhotoTests, IsNotRetriedForNextUser)
{
    signIn(DemoAccount::Plain);
    // The delay keeps the token request open while the other user signs in, so its answer comes in
    // the wrong session.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.getToken"}, {"times", 1}});
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.getToken"}, {"times", 1}});
    upload();
    signIn(DemoAccount::Frequent);
    waitFor([] { return false; }, 1000);
    lifecycle->run(AppEvent::ConnectionChanged);
    waitFor([] { return false; }, 300);
    EXPECT_EQ(numberOfUploads(), 0);
}

TEST_F(PropertyPhotoTests, WaitsForItsUserAfterExpiredSession)
{
    for (const auto &[next, arrives] : {std::pair(DemoAccount::Plain, true), std::pair(DemoAccount::Frequent, false)}) {
        SCOPED_TRACE(arrives);
        // Uploads of the first round stay on the server, so only the difference counts: 1 if the
        // photo arrives, otherwise 0.
        const qsizetype before = numberOfUploads();
        signIn(DemoAccount::Plain);
        control("revokeTokens", {{"email", "plain@example.com"}});
        upload(); // refused
        waitFor([] { return false; }, 300);
        TestAccount::signOut(AccountSession::End::TokenExpired);
        restart();
        waitFor([] { return false; }, 300);
        signIn(next);
        waitFor([&] { return numberOfUploads() > before; }, arrives ? 5000 : 500);
        EXPECT_EQ(numberOfUploads() - before, arrives);
    }
}
