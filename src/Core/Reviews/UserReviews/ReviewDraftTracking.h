#pragma once

struct RZRUserReviewDraft;

// Records what the user put into a review. Call it on each attempt to submit.
void trackSubmissionOfDraft(const RZRUserReviewDraft &draft, bool hasPhotos);
