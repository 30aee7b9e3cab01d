#pragma once

#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedback.h"

#include <QSet>
#include <QStringList>

// The choices of the poll about the application, and what is recorded of it. The poll is only offered in English, so
// its texts aren't translated.
class RZUnififedFeedbackManager
{
public:
    static RZUnififedFeedbackManager &sharedInstance();

    // From "awful" to "excellent".
    static const std::vector<RZUnifiedFeedbackRating> &ratings();
    // Praise is only offered with a good rating.
    static QStringList feddbackTypes(const RZUnifiedFeedbackRating *rating);

    // 1: the entry was shown, 2: the poll was opened, 3: it was answered. Each is tracked once until the application
    // ends.
    void trackGoal(int goal);
    static void sendFeedback(const RZUnifiedFeedback &feedback);

private:
    QSet<int> trackedGoals_;
};
