/*
 * Checks that a reservation is sent only after the member has proved who they are, by password or
 * by finger. Each test picks a protection method, confirms the prepared stay through a
 * SubmissionFlow and answers or cancels the question. A callback counts the requests, which shows
 * whether anything was sent too early. A fingerprint reader double takes the place of the device,
 * and the password sits in the local keychain under the member's key. The last test covers the
 * offer to turn protection on after signing in.
 */
#include "Core/Account/SecureResvanas.h"
#include "Core/Reserving/Instant/MemberStay.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Biometrics/FingerprintReaderDouble.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Reserving/Secure/SecureResvanaOffer.h"
#include "UI/Reserving/SubmissionFlow.h"
#include "UI/ScreensUnderTest.h"

class SecureResvanaTests : public ScreensUnderTest, public MemberStay
{
protected:
    // Installs the reader double and stores the password before any test confirms, because both
    // decide which question appears. The hotel has to be set before the stay is filled in.
    SecureResvanaTests()
    {
        FingerprintReader::setShared(reader);
        storePassword("open sesame");
        stay->setHotel(loadHotel()); // at the member's prices
        fillInStay();
        driver.open(screen);
    }

    static void storePassword(const QString &password) { RZKKeyChain::localKeychain().setObject(password, member); }

    // Takes the selection from the stay at this moment, so it matches what is about to be
    // reserved, and then gives the question time to appear.
    void confirm()
    {
        flow->confirmAndBook({.stay = stay, .selection = StaySelection(*stay)});
        driver.wait(1);
    }

    void enterPassword(const QString &password)
    {
        driver.find(field()).type(password);
        driver.tap(button("Confirm"));
    }

    void expectReservation()
    {
        driver.waitFor("Your reservation is confirmed");
        driver.settle();
        driver.tap(button("OK"));
    }

    const ExperimentVariant variant{"support_secure_resvanas", 1};
    const std::shared_ptr<FingerprintReaderDouble> reader = std::make_shared<FingerprintReaderDouble>();
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    // Raised just before a request goes out. It stands before the flow, like the screen, because
    // members are initialized in order and the flow is built with both.
    int requests = 0;
    const std::shared_ptr<SubmissionFlow> flow =
        std::make_shared<SubmissionFlow>(*screen, SubmissionFlow::Callbacks{.willSend = [this] { ++requests; }});
};

TEST_F(SecureResvanaTests, SendsOnlyAfterCorrectPassword)
{
    SecureResvanas::setMethod(SecureResvanas::Method::Password);
    confirm();
    enterPassword("guess");
    EXPECT_TRUE(driver.sees("Incorrect password"));
    // A wrong password leaves the question open, so it has to be cancelled before the stay can be
    // confirmed again.
    driver.tap(button("Cancel"));
    EXPECT_EQ(requests, 0);

    confirm();
    enterPassword("open sesame");
    expectReservation();
}

TEST_F(SecureResvanaTests, SendsOnlyAfterMatchingFinger)
{
    SecureResvanas::setMethod(SecureResvanas::Method::TouchID);
    confirm();
    driver.tap(button("Cancel"));
    // Cancelling must also stop the reader, or a later touch could still answer a question that is
    // gone.
    EXPECT_FALSE(reader->isWaitingForFinger());
    confirm();
    // A finger that doesn't match closes the prompt without sending; the next confirmation starts
    // afresh.
    reader->touch(false);
    driver.settle();
    EXPECT_FALSE(driver.sees("Touch the fingerprint reader"));
    EXPECT_EQ(requests, 0);

    confirm();
    Driver::saveScreenshot("fingerprint prompt");
    reader->touch(true);
    expectReservation();
}

TEST_F(SecureResvanaTests, ClosesQuestionWhenSessionEnds)
{
    // Runs through both kinds of question, since an expired session has to close either one and
    // free the flow for the next round.
    for (const auto method : {SecureResvanas::Method::Password, SecureResvanas::Method::TouchID}) {
        SecureResvanas::setMethod(method);
        confirm();
        EXPECT_TRUE(flow->isBusy());
        AccountSession::end(AccountSession::End::TokenExpired);
        driver.settle();
        EXPECT_FALSE(flow->isBusy() || driver.sees(button("Cancel")));
    }
    EXPECT_EQ(requests, 0);
}

TEST_F(SecureResvanaTests, AsksForPasswordWithoutReader)
{
    SecureResvanas::setMethod(SecureResvanas::Method::TouchID);
    // The fingerprint method stays selected, but without a usable reader the flow has to fall back
    // to the password.
    reader->isAvailable = false;
    confirm();
    enterPassword("open sesame");
    expectReservation();
}

TEST_F(SecureResvanaTests, AsksNothingWithoutStoredPassword)
{
    SecureResvanas::setMethod(SecureResvanas::Method::Password);
    storePassword({});
    confirm();
    expectReservation();
}

TEST_F(SecureResvanaTests, OffersProtectionAfterSignInUntilSignOut)
{
    // The subscription has to live through both rounds, as it makes the offer appear after signing
    // in.
    const Subscription offer = offerSecureResvanasAfterLogin();
    for (const bool hasReader : {true, false}) {
        // Signing out resets the method to None, so the second round starts without the choice
        // made in the first. The password is stored again before each sign-in.
        RZUserProfileService::instance().logout();
        EXPECT_EQ(SecureResvanas::method(), SecureResvanas::Method::None);
        reader->isAvailable = hasReader;
        storePassword("open sesame");
        signIn();
        driver.waitFor("Protect your reservations");
        driver.settle();
        EXPECT_EQ(driver.sees(button("Use fingerprint")), hasReader);
        driver.tap(button(hasReader ? "Use fingerprint" : "Use password"));
        EXPECT_EQ(SecureResvanas::method(),
                  hasReader ? SecureResvanas::Method::TouchID : SecureResvanas::Method::Password);
    }
}
