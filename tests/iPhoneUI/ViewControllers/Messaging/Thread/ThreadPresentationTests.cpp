/*
 * Opens a message thread through the shared presentation handler and checks when it appears, when
 * it is refused or has to wait, and what closes it. Each test first puts a plain screen labelled
 * "Start" in the window, so the checks can tell whether that screen is showing again. Phone and
 * tablet tests share one helper, and the tablet has to be chosen before the helper builds its
 * first screen.
 */
#include "Core/Support/ApplicationDouble.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Presentation/P2GMessageThreadPresentationHandler.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadUnderTest.h"

class ThreadPresentationTests : public ThreadUnderTest
{
protected:
    void showStartScreen()
    {
        const auto start = std::make_shared<UIViewController>();
        start->view()->setAccessibilityLabel("Start");
        start->view()->setIsAccessibilityElement(true);
        driver.open(start);
    }
    // The result tells whether this call opened the thread: it is false while the same thread is
    // open and after sign-out.
    bool present() const { return handler().presentUIForMessageThreadWithIdentifier(number); }
    static P2GMessageThreadPresentationHandler &handler()
    {
        return *P2GMessageThreadPresentationHandler::sharedHandler();
    }
    void opensOnceAndCloses()
    {
        showStartScreen();
        // The second round also shows that closing leaves the handler ready to open the same
        // thread again.
        for (const bool byKey : {false, true}) {
            EXPECT_TRUE(present());
            driver.waitFor(button("Requests"));
            driver.settle();
            EXPECT_TRUE(handler().messageThreadIsAlreadyOpen(number));
            EXPECT_FALSE(present());
            if (byKey) {
                driver.press(Qt::Key_Escape); // ends editing in the view above the keyboard
                driver.press(Qt::Key_Escape);
            } else {
                driver.tap(button("Close"));
                driver.settle();
            }
            EXPECT_FALSE(handler().messageThreadIsAlreadyOpen(number));
            EXPECT_TRUE(driver.sees("Start"));
        }

        EXPECT_TRUE(present());
        driver.waitFor(button("Requests"));
        driver.settle();
        // Sign-out alone has to close the open thread, and with no user the next request is
        // refused. The last pause gives a late presentation time to show up before the final
        // check.
        TestAccount::signOut();
        driver.settle();
        EXPECT_TRUE(driver.sees("Start"));
        EXPECT_FALSE(present());
        driver.settle();
        EXPECT_TRUE(driver.sees("Start"));
    }
    void opensBelowQuestion()
    {
        showStartScreen();
        QString password;
        show(passwordInputWithMessage("For your reservation", "Password", "Confirm",
                                      [&](const QString &text, bool) { password = text; }));
        driver.settle();
        EXPECT_TRUE(present());
        // The question still lies on top, so this waits for the thread's messages and not for a
        // button.
        driver.waitUntil([this] { return openThread()->count() > 0 && !openThread()->isRefreshingMessages(); });
        driver.settle();
        // No field is tapped first: the password input must have kept the keyboard while the
        // thread opened beneath it.
        driver.type("Secret");
        driver.tap(button("Confirm"));
        driver.settle();
        EXPECT_EQ(password, "Secret");
        EXPECT_TRUE(driver.sees(button("Requests")));
    }
};

TEST_F(ThreadPresentationTests, OpensOnceAndClosesAtSignOutOnPhone)
{
    opensOnceAndCloses();
}

TEST_F(ThreadPresentationTests, OpensOnceAndClosesAtSignOutOnTablet)
{
    useTablet();
    opensOnceAndCloses();
}

TEST_F(ThreadPresentationTests, BannerOpensOnTapAndLetsOtherTouchesThrough)
{
    showStartScreen();
    int taps = 0;
    handler().showBanner("Hotel Aurora", "Your room is ready. Come to the front desk whenever you like.",
                         [&] { ++taps; });
    driver.wait(1);
    Driver::saveScreenshot("push-banner");
    driver.tap(button("Hotel Aurora"));
    EXPECT_EQ(taps, 1);
    // Hit testing names the view that would receive a touch at this point without sending one.
    EXPECT_EQ(UIApplication::shared().hitTest({100, 300})->accessibilityLabel(), "Start");
    driver.wait(4);
    EXPECT_FALSE(driver.sees(button("Hotel Aurora")));
}

TEST_F(ThreadPresentationTests, SigningOutRemovesBanner)
{
    showStartScreen();
    handler().showBanner("Hotel Aurora", "Your room is ready.", [] {});
    driver.wait(1);
    EXPECT_TRUE(driver.sees(button("Hotel Aurora")));
    TestAccount::signOut();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Hotel Aurora")));
}

TEST_F(ThreadPresentationTests, OpensBelowQuestionThatIsStillAnsweredOnPhone)
{
    opensBelowQuestion();
}

TEST_F(ThreadPresentationTests, OpensBelowQuestionThatIsStillAnsweredOnTablet)
{
    useTablet();
    opensBelowQuestion();
}

TEST_F(ThreadPresentationTests, NotificationWaitsForLoadingSheetButNotForAnotherUser)
{
    const auto application = std::make_shared<ApplicationDouble>();
    ApplicationServices::plugIn(application);
    showStartScreen();
    UIViewController &start = *driver.window()->rootViewController();
    start.presentViewController(std::make_shared<UIViewController>(), true); // a form that closes once it is saved
    LoadingToken saving = application->showLoading("Saving", {});
    // Unlike present(), this request is kept while it can't be met. Nothing is open after the
    // wait, and the thread appears later without a second call.
    handler().presentMessageThread(number);
    driver.wait(2);
    EXPECT_FALSE(handler().messageThreadIsAlreadyOpen(number));
    saving.hide();
    start.dismissViewController(true);
    driver.waitFor(button("Requests"));
    driver.settle();
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Start"));

    saving = application->showLoading("Saving", {});
    handler().presentMessageThread(number);
    // The user changes while the request is waiting. Hiding the sheet would normally release it,
    // but it was made for the previous user and must be dropped.
    TestAccount::signOut();
    signIn(DemoAccount::FourStays);
    saving.hide();
    driver.wait(2);
    EXPECT_TRUE(driver.sees("Start"));
}
