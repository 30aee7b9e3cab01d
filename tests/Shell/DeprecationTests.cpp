/*
 * Feeds app-update responses to the handler and checks which alert appears and what its answer
 * does: open the store page, open the web site, ask the application to quit, or nothing. Each case
 * goes through receive(), which clears the recorded results before it delivers the response. The
 * test then taps an answer and reads the recorded URL and quit flag.
 */
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/AppStore/AppStore.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Shell/QuitRequest.h"
#include "Shell/RZGetAppUpdateDeprecationHandler.h"
#include "Support/Driver.h"
#include "UI/Presentation/Alerts/AlertWindow.h"

#include <gtest/gtest.h>

namespace {

class DeprecationTests : public ServersUnderTest
{
protected:
    DeprecationTests()
    {
        AppStore::setAddress(QUrl("https://store.example/"));
        driver.open(std::make_shared<UIViewController>());
    }

    // Delivers the same response twice, so that a duplicate which opened a second alert would be
    // noticed. The alert must also survive cancelQuestions(), because the test looks for its title
    // afterwards.
    void receive(const QString &status, const QString &message, bool proceed)
    {
        // All rows share one fixture, so a URL left from the row before would count as opened by
        // this one.
        application.opened.clear();
        hasEnded = false;
        RZJSONGetAppUpdate response;
        response.status = status;
        response.message = message;
        response.proceed = proceed;
        handler.handleMappedResponse(response);
        handler.handleMappedResponse(response);
        driver.settle();
        cancelQuestions(); // as a link does
        driver.settle();
    }

    struct Application : UIApplication
    {
        // Records the URL instead of launching anything, and reports success for a valid one.
        bool openURL(const QUrl &url) override { return (opened = url).isValid(); }
        QUrl opened;
    } application;
    bool hasEnded = false;
    const Subscription quitRequests =
        NotificationCenter::observe(ApplicationShouldQuitNotification, [this](const auto &) { hasEnded = true; });
    Driver driver;
    RZGetAppUpdateDeprecationHandler handler;
};

} // namespace

TEST_F(DeprecationTests, ShowsOneMessageAndOpensPageForItsAnswer)
{
    const QString web = servers().description()["webMobileUrl"].toString();
    // Statuses match in any case. With "upgrade", "No" ends the application only if proceed is
    // false; with "fallback", a false proceed leaves only "OK", which opens the web site without
    // ending.
    const struct
    {
        QString status, message;
        bool proceed;
        QString title, answer;
        bool opensStore, opensWebSite, ends;
    } cases[] = {
        {"Upgrade", "There is a new version.", true, "Upgrade", "Yes", true, false, false},
        {"upgrade", "There is a new version.", false, "Upgrade", "No", false, false, true},
        {"obsolete", "Please update.", true, "Obsolete", "OK", true, false, false},
        {"maintenance", "We are moving.", false, "Maintenance", "OK", false, false, true},
        {"FALLBACK", "", true, "Important information", "No", false, false, false},
        {"fallback", "", true, "Important information", "Yes", false, true, false},
        {"fallback", "", false, "Important information", "OK", false, true, false},
    };
    for (const auto &expected : cases) {
        SCOPED_TRACE(qPrintable(expected.status + ' ' + expected.answer));
        receive(expected.status, expected.message, expected.proceed);
        EXPECT_TRUE(driver.sees(expected.title));
        driver.tap(button(expected.answer));
        EXPECT_EQ(application.opened.host() == "store.example", expected.opensStore);
        EXPECT_EQ(application.opened.toString() == web, expected.opensWebSite);
        EXPECT_EQ(hasEnded, expected.ends);
        // A second alert from the duplicate response would still show this button after the first
        // was answered.
        EXPECT_FALSE(driver.sees(button(expected.answer))) << "shown twice";
    }
    // Neither an upgrade without a message nor a message without a status may open an alert.
    receive("upgrade", "", false);
    receive({}, "Without a status", false);
    EXPECT_FALSE(driver.sees(button("OK")) || driver.sees(button("Yes")));
}
