/*
 * Plays a user who answers the feedback form and the usefulness cell, then checks what reaches
 * their callbacks and the event log. openForm() presents a new form over a plain screen, and its
 * dismissHandler appends each outcome to answers, which the tests compare as a whole list, so a
 * missing, doubled or late report fails them.
 */
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "UI/Feedback/RZFeedbackTableViewCell.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"
#include "UI/ScreensUnderTest.h"

namespace {

class FeedbackTests : public ScreensUnderTest
{
protected:
    FeedbackTests()
    {
        screen->view()->setBackgroundColor(Qt::white);
        driver.open(screen);
    }

    void openForm()
    {
        const auto form = std::make_shared<RZSendFeedbackViewController>("messaging");
        // The handler writes into the fixture, so it may run only while the test object is alive.
        form->dismissHandler = [this](bool isSent, const QString &text) { answers.emplace_back(isSent, text); };
        presentSendFeedback(*screen, form);
        // Events caused by opening the form are read and dropped after it has settled, so that
        // tests see what the answer itself records.
        driver.settle();
        (void)eventsSoFar();
    }

    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    std::vector<std::pair<bool, QString>> answers;
};

} // namespace

TEST_F(FeedbackTests, BothFormsSendTypedTextOnceAndClose)
{
    for (const int variant : {0, 1}) {
        const ExperimentVariant form("ios_shared_popup_component_feedback_forms", variant);
        // Both passes share one fixture, so the outcome of the first form has to go before the
        // second is judged.
        answers.clear();
        openForm();
        driver.saveScreenshot(QString("Feedback form %1").arg(variant));
        driver.find(field()).type("Slow");
        driver.settle();
        // Y grows downwards: the lower button has to end at or above the top edge of the keyboard.
        EXPECT_LE(driver.find(button("Don't send")).frame().bottom(), UIKeyboard::shared().frame().top());
        // In variant 0 the four characters of "Slow" are not enough to send, while "Slow!" is
        // accepted below.
        if (variant == 0)
            EXPECT_FALSE(driver.find(button("Send feedback")).isEnabled());
        driver.type("!\n");
        // The position is taken once, so that the second tap hits the same spot even if the button
        // has gone by then. Two taps must still give one answer.
        const QPointF send = driver.find(button("Send feedback")).frame().center();
        driver.tap(send);
        driver.tap(send);
        driver.wait(0.8);
        driver.saveScreenshot(QString("Feedback form %1, sent").arg(variant));
        driver.waitUntil([&] { return !answers.empty(); });
        driver.settle();
        EXPECT_EQ(answers, (std::vector<std::pair<bool, QString>>{{true, "Slow!"}}));
        EXPECT_EQ(eventsSoFar()["message"].toStringList(), QStringList("feedback_answer_poll_messaging"));
        EXPECT_FALSE(driver.sees(button("Send feedback")));
    }
}

TEST_F(FeedbackTests, ReportsAnswerWhenCardIsClosedDuringThanks)
{
    const ExperimentVariant card("ios_shared_popup_component_feedback_forms", 0);
    openForm();
    // Closing the form without sending reports nothing. The comparison at the end would also
    // reveal a late report from this first form.
    driver.press(Qt::Key_Escape);
    EXPECT_TRUE(answers.empty());

    openForm();
    driver.find(field()).type("Slow!\n");
    driver.tap(driver.find(button("Send feedback")).frame().center());
    driver.wait(0.5);
    driver.press(Qt::Key_Escape);
    // Leaves time for a second report, which would make the list longer than the one expected
    // pair.
    driver.wait(2);
    EXPECT_EQ(answers, (std::vector<std::pair<bool, QString>>{{true, "Slow!"}}));
}

TEST_F(FeedbackTests, UnsentTextIsNotRecorded)
{
    openForm();
    driver.find(field()).type("A secret\n");
    driver.settle();
    driver.tap(button("Don't send"));
    driver.settle();
    // The handler does receive the unsent text, marked false, but the recorded event must not
    // contain it.
    EXPECT_EQ(answers, (std::vector<std::pair<bool, QString>>{{false, "A secret"}}));
    const QVariantMap events = eventsSoFar();
    EXPECT_EQ(events["message"].toStringList(), QStringList("feedback_answer_poll_messaging"));
    EXPECT_FALSE(events["data"].toList().first().toString().contains("secret"));
}

TEST_F(FeedbackTests, CellReplacesQuestionWithThanks)
{
    struct Host : Object, RZFeedbackCellDelegate
    {
        void feedbackCellIsUseful(RZFeedbackTableViewCell &cell, bool isUseful) override
        {
            useful = isUseful;
            // Called from inside the cell's own callback, so the cell has to cope with changing
            // its content while it reports the tap.
            cell.showThankYouDuration(3, [this](bool) { isDone = true; });
        }
        std::optional<bool> useful;
        bool isDone = false;
    };
    const auto host = std::make_shared<Host>();
    const auto cell = std::make_shared<RZFeedbackTableViewCell>();
    cell->setDelegate(host);
    // Height 0 is a starting value: the cell works out the height it needs at a width of 375.
    cell->setFrame({0, 100, 375, cell->systemLayoutSizeFitting({375, 0}, UILayoutPriorityRequired).height()});
    screen->view()->addSubview(cell);
    driver.settle();
    driver.saveScreenshot("Usefulness cell");
    driver.touch(driver.find(button("Yes")).frame().center());
    driver.lift();
    EXPECT_EQ(host->useful, true);
    driver.wait(1.5);
    EXPECT_TRUE(driver.sees("Thank you for your feedback"));
    EXPECT_FALSE(driver.sees(button("Yes")));
    driver.saveScreenshot("Usefulness cell, thanks");
    // The thanks last 3 seconds. The check after 1.5 falls within them, and 1.5 + 2 = 3.5 is past
    // their end.
    driver.wait(2);
    driver.settle();
    EXPECT_TRUE(host->isDone);
    EXPECT_FALSE(driver.sees("Thank you for your feedback"));
}
