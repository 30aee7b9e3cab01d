#pragma once

#include "Core/Networking/ReviewCalls/ReviewRequests.h"

// What a list of reviews shows. It is decided once, when the list is opened.
struct ReviewListFeatures
{
    bool showsReviewTitles = false;
    bool redesignEnabled = false; // cards instead of classic cells
    bool showsNoScoreHeaderView = false;
    bool showsUserPhotos = false;
    bool showsHelpfulVotes = false;
    bool rowHeightsCached = false;
    bool loadHotelResponses = false;
    bool showHotelResponses = false;
    bool showsCityExpertRecognition = false;
    bool showsReviewerStats = false;

    // From the device and the experiments.
    static ReviewListFeatures current();
    ReviewPageOptions pageOptions() const;
};
