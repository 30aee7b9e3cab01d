#include "UI/Confirmation/Sections/ConfirmationPartsUnderTest.h"
#include "UI/Confirmation/Survey/RZNPSViewController.h"
#include "UI/Confirmation/Survey/RZNPSViewController_Variant.h"

class SurveyTests : public ConfirmationPartsUnderTest
{
protected:
    void showSurvey(const std::shared_ptr<UIViewController> &survey)
    {
        screen->addChildViewController(survey);
        show({survey->view()});
    }
};

TEST_F(SurveyTests, KeepsScoreAfterRefusalAndStaysSentAfterLanguageChange)
{
    reserve({{"refuses_changes", true}});
    showSurvey(std::make_shared<RZNPSViewController>(*stored()));
    EXPECT_FALSE(driver.find(button("Send feedback")).isEnabled());
    driver.tap(button("0"));
    driver.tap(button("Send feedback"));
    driver.waitFor(button("OK")).tap();

    changeOnServer({{"refuses_changes", false}});
    driver.tap(button("Send feedback"));
    driver.waitFor("Thank you for your feedback!");
    // The default of -1 tells a score of 0 from a missing one, which toInt() would also turn into
    // 0.
    EXPECT_EQ(onServer().value("nps", -1).toInt(), 0);

    // Changing the language renews the texts but must not bring the form back.
    speak("de");
    EXPECT_TRUE(driver.sees("Danke für Ihr Feedback!"));
    EXPECT_FALSE(driver.sees(button("Antwort senden")));
}

TEST_F(SurveyTests, SendsScoreAndThenText)
{
    reserve();
    showSurvey(std::make_shared<RZNPSViewController_Variant>(*stored(), "Resvana confirmation"));
    driver.tap(button("10"));
    Driver::saveScreenshot("survey-score");
    // Remembers the place, as the button is gone after the first tap. Tapping there again must not
    // send the second step before its text is typed.
    const QPointF send = driver.find(button("Send feedback")).frame().center();
    driver.tap(send);
    EXPECT_FALSE(driver.sees(button("Send feedback")));

    driver.waitFor("You chose 10. What could we do better?");
    EXPECT_EQ(onServer()["nps"], 10);
    Driver::saveScreenshot("survey-text");
    driver.wait(1);
    driver.tap(send);
    driver.find(field()).type("Fast & easy");
    driver.tap(button("Send feedback"));
    driver.waitFor("Thank you for your feedback!");
    EXPECT_EQ(onServer()["nps_text"], "Fast & easy");
}

TEST_F(SurveyTests, ReportsFailureAfterConfirmationHasClosed)
{
    reserve({{"refuses_changes", true}});
    for (const bool hasSteps : {false, true}) {
        std::shared_ptr<UIViewController> survey = std::make_shared<RZNPSViewController>(*stored());
        if (hasSteps)
            survey = std::make_shared<RZNPSViewController_Variant>(*stored(), "Resvana confirmation");
        showSurvey(survey);
        driver.tap(button("10"));
        driver.tap(button("Send feedback"));
        survey->view()->removeFromSuperview();
        survey->removeFromParentViewController();
        // The last reference ends with this statement, so an empty weak pointer proves that the
        // running request doesn't keep the survey alive. The failure still has to be reported.
        const Weak<UIViewController> closed = std::exchange(survey, nullptr);
        EXPECT_FALSE(closed);
        driver.waitFor(button("OK")).tap();
        driver.settle();
    }
}
