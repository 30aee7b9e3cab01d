/*
 * Reports the traits of a review draft as goals: a name, the length of both comments together, and
 * photos. The traits are checked independently, and the last goal is recorded for every draft.
 */
#include "Core/Reviews/UserReviews/ReviewDraftTracking.h"

#include "Core/DataModel/Reviews/RZRUserReviewDraft.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void trackSubmissionOfDraft(const RZRUserReviewDraft &draft, bool hasPhotos)
{
    enum Goal { Comment = 1, LongComment, Name, Photos };
    const auto trackGoal = [](Goal goal) { trackCustomGoal(goal, "ugc_native_review_form_long_text_iphone"); };
    const auto trackComment = [&](Goal goal) {
        trackGoal(goal);
        trackCustomGoal(1, "ugc_my_reviews_contribution_stats");
    };
    if (!draft.isAnonymous())
        trackGoal(Name);
    const qsizetype length = draft.positiveComment.size() + draft.negativeComment.size();
    if (length > 0)
        trackComment(Comment);
    // A long text counts twice: 250 characters record Comment and LongComment, each with a
    // contribution goal.
    if (length >= 200)
        trackComment(LongComment);
    if (hasPhotos)
        trackGoal(Photos);
    trackPredefinedGoal("revc_post_stay_review_submitted");
}
