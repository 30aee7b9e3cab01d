/*
 * Tests the feedback poll, pushed onto a navigation controller as in an application, from the
 * choice of a rating to the recorded event. The form depends on the rating, so each test taps a
 * rating first; the second test then fills in type and comment and compares the event sent by
 * Submit.
 */
#include "Core/Tracking/EventsSoFar.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackTVC.h"

#include <QJsonDocument>

namespace {

class FeedbackPollTests : public ScreensUnderTest
{
protected:
    FeedbackPollTests()
    {
        const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
        driver.open(navigation);
        navigation->pushViewController(std::make_shared<RZUnifiedFeedbackTVC>(), false);
        driver.settle();
    }
};

} // namespace

TEST_F(FeedbackPollTests, ShowsFormOnlyWithRating)
{
    driver.saveScreenshot("Feedback poll, empty");
    EXPECT_FALSE(driver.sees("Submit"));
    driver.tap("Good");
    EXPECT_TRUE(driver.sees("We are happy to hear that!"));
    EXPECT_TRUE(driver.sees("Submit"));
    // A second tap on the same rating takes it back, and the form goes with it.
    driver.tap("Good");
    EXPECT_FALSE(driver.sees("Submit"));
}

TEST_F(FeedbackPollTests, RecordsAnswerWithTypeAndComment)
{
    driver.tap("Poor");
    driver.tap("What is your feedback about?");
    // The types on offer depend on the rating: after Poor there is no Praise.
    EXPECT_FALSE(driver.sees("Praise"));
    driver.tap("Complaint");
    driver.find(field("Comment")).type(QString(499, 'x'));
    // The field is full at 499 characters, so this one must be dropped; the comment compared below
    // is 499 times x without a y.
    driver.type("y");
    driver.saveScreenshot("Feedback poll");
    driver.tap(QPointF(20, 120)); // hides the keyboard
    driver.settle();
    (void)eventsSoFar();
    // The events up to here were fetched and discarded just before, so the next call returns those
    // of Submit alone.
    driver.tap("Submit");
    const QVariantMap events = eventsSoFar();
    ASSERT_EQ(events["message"].toStringList(), QStringList("feedback_answer_poll_app_feedback"));
    // The data may arrive as a map or as JSON text; both are turned into a map.
    const QVariant answer = events["data"].toList().first();
    const QVariantMap data = answer.canConvert<QVariantMap>()
        ? answer.toMap()
        : QJsonDocument::fromJson(answer.toByteArray()).toVariant().toMap();
    EXPECT_EQ(data["bucket_id"], 1);
    EXPECT_EQ(data["category"], "Complaint");
    EXPECT_EQ(data["comment"], QString(499, 'x'));
    driver.tap(button("OK"));
    EXPECT_FALSE(driver.sees("Submit"));
}
