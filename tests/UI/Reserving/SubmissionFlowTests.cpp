/*
 * Follows a reservation from the confirm button to the server and back, through refusals,
 * captchas, an expired session and screens that close midway. The fixture tells the test server
 * how to refuse or delay, confirms the stay through a SubmissionFlow and records what the flow
 * calls back: the kinds of failure and how often the form should be left. Tests then compare the
 * messages on screen with the reservations on the server. Refusals and faults have to be set
 * before the call that they are meant for.
 */
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Reserving/ReservableStay.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Reserving/SubmissionFlow.h"
#include "UI/ScreensUnderTest.h"

class SubmissionFlowTests : public ScreensUnderTest, public ReservableStay
{
protected:
    SubmissionFlowTests()
    {
        loadStay();
        fillInStay();
        driver.open(screen);
    }

    // Has the server refuse for the given reason as many times as asked, then confirms. With the
    // default of one refusal, the next attempt can succeed; without a reason, the number has no
    // effect.
    void confirm(const char *refusal = nullptr, int times = 1)
    {
        if (refusal)
            control("refuseReservation", {{"reason", refusal}, {"times", times}});
        flow->confirmAndBook({.stay = stay, .selection = StaySelection(*stay)});
    }

    // The field can be on screen before it accepts input, so this waits until it is enabled and
    // the screen has come to rest.
    Control answerField()
    {
        const Control answer = driver.waitFor(field("Digits"));
        driver.waitUntil([&] { return answer.isEnabled(); });
        driver.settle();
        return answer;
    }

    // Another screen opens above the captcha while its answer is being checked. Returns that screen.
    std::shared_ptr<UIViewController> reserveBelowScreen(UIModalPresentationStyle style)
    {
        confirm("captcha");
        // The captcha must exist before its solution can be asked for. The call on the left is
        // evaluated first, so the field has already appeared by then.
        answerField().type(control("captchaSolution")["solution"].toString());
        // Set after the captcha has opened and before Continue, so only the check of the answer is
        // slow. That leaves time to present the other screen.
        injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.captcha"}});
        driver.tap(button("Continue"));
        auto above = std::make_shared<UIViewController>();
        above->setModalPresentationStyle(style);
        // The captcha is what the screen presents, so the new screen has to be presented from the
        // captcha to lie above it.
        screen->presentedViewController()->presentViewController(above, false);
        driver.waitFor("Your reservation is confirmed");
        driver.tap(button("OK"));
        EXPECT_TRUE(above->isVisible());
        return above;
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    std::vector<ResvanaFailure::Kind> failures;
    int timesLeft = 0;
    // Not const, because one test drops the flow while it is still submitting. The callbacks use
    // members declared above it.
    std::shared_ptr<SubmissionFlow> flow = std::make_shared<SubmissionFlow>(
        *screen,
        SubmissionFlow::Callbacks{
            .currentOrder = [this] { return ResvanaOrder{.stay = stay}; },
            .didFail = [this](const ResvanaFailure &failure) { failures.push_back(failure.kind()); },
            .shouldLeave = [this] { ++timesLeft; }});
};

TEST_F(SubmissionFlowTests, ReservesOnceAfterRefusalAndRepeatedTaps)
{
    confirm("cc_cvc");
    driver.waitFor("The security code has 3 digits");
    driver.tap(button("OK"));
    // The refusal is reported once, with its kind, and the form is not left.
    EXPECT_EQ(failures, std::vector{ResvanaFailure::Kind::CardCVC});

    confirm();
    // The second call arrives while the first is under way, and the one below while the
    // confirmation is showing. Together they may make only one reservation.
    confirm();
    driver.waitFor("Your reservation is confirmed");
    confirm();
    driver.waitUntil([] { return !ResvanaSubmission::instance().isSubmitting(); });
    EXPECT_TRUE(driver.sees(reservationsOnServer().firstKey()));
    driver.tap(button("OK"));
    EXPECT_EQ(timesLeft, 1);
    EXPECT_EQ(reservationsOnServer().size(), 1);
}

TEST_F(SubmissionFlowTests, ShowsNumberAndPinAfterScreenIsGone)
{
    confirm();
    // Drops the flow during submission. The confirmation still has to appear, with the number that
    // the server gave.
    flow = nullptr;
    driver.waitFor("Your reservation is confirmed");
    EXPECT_TRUE(driver.sees(reservationsOnServer().firstKey()));
    driver.tap(button("OK"));
    // A completed reservation empties the selection of rooms in the stay.
    EXPECT_EQ(totalNumberOfRooms(*stay), 0);
    // The list of reservations is updated separately from the message, so the test waits for it
    // and then for the submission to finish.
    driver.waitUntil([] { return AggregateResvanaCloud::instance()->resvanas().size() == 1; });
    driver.waitUntil([] { return !ResvanaSubmission::instance().isSubmitting(); });
}

TEST_F(SubmissionFlowTests, ReservesAfterWrongAndThenRightCaptchaAnswer)
{
    confirm("captcha", 2);
    answerField().type("1");
    Driver::saveScreenshot("captcha");
    driver.tap(button("Continue"));
    driver.waitFor("Here is another picture");
    driver.tap(button("OK"));
    // The picture has changed after the wrong answer, so the solution is asked for again. Return
    // has to work like the Continue button here.
    answerField().type(control("captchaSolution")["solution"].toString());
    driver.press(Qt::Key_Return);
    driver.waitFor("Your reservation is confirmed");
    driver.tap(button("OK"));
}

TEST_F(SubmissionFlowTests, ReservesNothingWhenCaptchaIsCancelledDuringCheck)
{
    confirm("captcha", 2);
    answerField().type(control("captchaSolution")["solution"].toString());
    // Delays the check long enough for Cancel to come before its response.
    injectFault({{"fault", "delay"}, {"amount", 3000}, {"calls", "mobile.captcha"}});
    driver.tap(button("Continue"));
    driver.tap(button("Cancel"));
    driver.wait(5); // lets the server send the delayed response
    // Keeps watching for a while instead of looking once, so a late reservation or a flow that
    // becomes busy again would be noticed.
    EXPECT_FALSE(waitFor([&] { return flow->isBusy() || !reservationsOnServer().isEmpty(); }, 300));
}

TEST_F(SubmissionFlowTests, ReservesAgainAfterPushClosedCaptcha)
{
    confirm("captcha", 1);
    answerField();
    // Tells the presented screens that they are cancelled before they are dismissed. The flow must
    // come free without an answer, and the only refusal is used up, so the next confirmation
    // succeeds.
    cancelScreens(*screen->presentedViewController());
    screen->dismissViewController(false);
    driver.settle();
    EXPECT_FALSE(flow->isBusy());
    confirm();
    driver.waitFor("Your reservation is confirmed");
    driver.tap(button("OK"));
}

TEST_F(SubmissionFlowTests, ClosesCaptchaAfterScreenAboveIt)
{
    // A full-screen presentation hides the captcha, which may then close by itself once the screen
    // above it is gone.
    reserveBelowScreen(UIModalPresentationStyle::FullScreen)->dismissViewController(false);
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Digits")));
    EXPECT_TRUE(screen->isVisible());
}

TEST_F(SubmissionFlowTests, CancelClosesCaptchaThatStayedVisible)
{
    // This style leaves the captcha visible underneath. It stays after the reservation succeeded,
    // and its Cancel button has to remove it.
    reserveBelowScreen(UIModalPresentationStyle::OverFullScreen)->dismissViewController(false);
    driver.settle();
    driver.tap(button("Cancel"));
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Digits")));
}

TEST_F(SubmissionFlowTests, AsksToSignInAgainWhenSessionExpiresBeforeCaptcha)
{
    // Holds back the response so that the session ends while the request is under way. The flow
    // then has to report the expired session instead of opening the captcha.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.processResvana"}});
    confirm("captcha", 1);
    AccountSession::end(AccountSession::End::TokenExpired);
    driver.waitFor("Please sign in again, and then repeat your reservation.");
    driver.tap(button("OK"));
    EXPECT_EQ(failures, std::vector{ResvanaFailure::Kind::SessionExpired});
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_F(SubmissionFlowTests, ClosesCaptchaWhenOrderTurnsOutToBeReserved)
{
    // Called by hand, because the plain screen of this fixture knows nothing of the flow.
    flow->screenWillAppear();
    const KeptChange order = ResvanaOrder{.stay = stay}.asChange();
    confirm("captcha", 1);
    answerField();
    const auto reserved = RZCompletedResvana::fromBookProcessResvana(*stay, "1234567", "1111");
    // Shows an order that turned out to be reserved already, identified by the hashes of its name
    // and contents. They are taken from the same stay as the open captcha, so the flow can
    // recognize its own order, close the captcha and leave once.
    SubmissionFlow::showEarlierOrder(
        reserved, {.name = KeptIDs::hashed(order.name), .contents = KeptIDs::hashed(order.contents)});
    driver.waitFor("Your reservation is confirmed");
    driver.tap(button("OK"));
    EXPECT_FALSE(driver.sees(field("Digits")));
    EXPECT_EQ(timesLeft, 1);
}

TEST_F(SubmissionFlowTests, RefusesSelectionThatIsNotShown)
{
    const ResvanaOrder order{.stay = stay, .selection = StaySelection(*stay)};
    // Changes the stay after the selection was taken, so the two differ and nothing may be sent.
    stay->setBookedCount(2, *stay->hotel()->rooms().back());
    flow->confirmAndBook(order);
    driver.waitFor("Nothing has been reserved");
    driver.tap(button("OK"));
    EXPECT_EQ(failures, std::vector{ResvanaFailure::Kind::SelectionChanged});
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_F(SubmissionFlowTests, RefusesOrderOnceWhenChosenRoomIsTaken)
{
    RZRoomBlock lastRoom = *stay->hotel()->rooms().front();
    stay->setBookedCount(2, lastRoom);
    // The price list has one entry for each number of rooms, so a single entry offers one room
    // while two are selected.
    lastRoom.incrementalPrice.resize(1);
    stay->hotel()->setRooms(offers(lastRoom));
    confirm();
    driver.waitFor("A room that you chose has just been taken");
    driver.tap(button("OK"));
    EXPECT_EQ(failures, std::vector{ResvanaFailure::Kind::RoomFull});
    EXPECT_TRUE(reservationsOnServer().isEmpty());
    // Nothing is changed by the test in between: the first refusal must leave a stay that can be
    // reserved.
    confirm();
    driver.waitFor("Your reservation is confirmed");
    driver.tap(button("OK"));
}

TEST_F(SubmissionFlowTests, ShowsErrorWhenCaptchaCannotBeCompleted)
{
    // One fault breaks the loading of the challenge, the other returns a body with nothing but a
    // status. No answer is typed in either case, so the error must come while the captcha is
    // opening.
    const QVariantMap faults[] = {
        {{"fault", "status"}, {"amount", 404}, {"calls", "*challenge*"}},
        {{"fault", "body"}, {"body", QVariantMap{{"status", "ok"}}}, {"calls", "mobile.captcha"}},
    };
    for (const QVariantMap &fault : faults) {
        injectFault(fault);
        // So many refusals that no attempt in the loop can slip through as a reservation.
        confirm("captcha", 100);
        driver.waitFor("Something went wrong on our side");
        driver.tap(button("OK"));
    }
    EXPECT_TRUE(reservationsOnServer().isEmpty());
}

TEST_F(SubmissionFlowTests, ShowsErrorWhenFraudCheckHasNoLink)
{
    confirm("fraud_without_link");
    driver.waitFor("We couldn't complete your reservation");
    driver.tap(button("OK"));
    EXPECT_EQ(timesLeft, 0);
}

TEST_F(SubmissionFlowTests, SendsNothingForTestPropertyWithoutConsent)
{
    stay->hotel()->setTestHotel(true);
    confirm();
    driver.settle();
    // The question about a test property comes before sending, and declining it has to free the
    // flow.
    driver.tap(button("Cancel"));
    EXPECT_FALSE(flow->isBusy());
}
