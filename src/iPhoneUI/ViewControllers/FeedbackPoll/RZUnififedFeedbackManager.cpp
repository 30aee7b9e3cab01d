/*
 * Supplies the fixed ratings and feedback kinds of the poll and reports what the user did with it.
 * Only goal tracking needs the shared instance, because it remembers which goals were already
 * reported; the other calls are static.
 */
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnififedFeedbackManager.h"

#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZUnififedFeedbackManager &RZUnififedFeedbackManager::sharedInstance()
{
    return singleton<RZUnififedFeedbackManager>();
}

const std::vector<RZUnifiedFeedbackRating> &RZUnififedFeedbackManager::ratings()
{
    // Built on the first call and never changed, so pointers to its elements stay valid for as
    // long as a feedback refers to one.
    static const std::vector<RZUnifiedFeedbackRating> ratings{
        {0, IconGlyph::angryFace, "Awful", "We are very sorry to hear that!", resvanaRedColor02()},
        {1, IconGlyph::outlinedSadFace, "Poor", "We are sorry to hear that!", resvanaOrangeColor02()},
        {2, IconGlyph::outlinedNeutralFace, "Average", "We hope our service would be better next time!",
         resvanaYellowColor02()},
        {3, IconGlyph::outlinedHappyFace, "Good", "We are happy to hear that!", resvanaBrightBlueColor02()},
        {4, IconGlyph::outlinedExcitedFace, "Excellent", "Amazing, we are proud of your opinion",
         resvanaGreenColor02()},
    };
    return ratings;
}

QStringList RZUnififedFeedbackManager::feddbackTypes(const RZUnifiedFeedbackRating *rating)
{
    // Compared with the rating's number: 2, 3 and 4 add "Praise", while 0, 1 and a null rating
    // leave the two basic kinds.
    constexpr int average = 2;
    QStringList types{"Suggestion", "Complaint"};
    if (rating && rating->number >= average)
        types.append("Praise");
    return types;
}

void RZUnififedFeedbackManager::trackGoal(int goal)
{
    if (trackedGoals_.contains(goal))
        return;
    trackedGoals_.insert(goal);
    trackCustomGoal(goal, "unified_app_feedback_loop_iphone");
}

void RZUnififedFeedbackManager::sendFeedback(const RZUnifiedFeedback &feedback)
{
    // The rating must be set by now, since it is dereferenced here. An empty comment is left out
    // of the answer altogether.
    QVariantMap answer{{"bucket_id", feedback.rating->number}, {"category", feedback.type}};
    if (!feedback.freeText.isEmpty())
        answer.insert("comment", feedback.freeText);
    EventLog::skrell("feedback_answer_poll_app_feedback", answer);
}
