/*
 * Turns the kind of device and the experiment variants into a fixed set of switches, and derives
 * from them what a page request asks the server for. The switches for the header without a score,
 * for cached row heights and for showing hotel responses affect only the display, so they have no
 * counterpart in the page options.
 */
#include "Core/Reviews/List/ReviewListFeatures.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

ReviewListFeatures ReviewListFeatures::current()
{
    const bool isPhone = !Device::isTablet();
    // Variant 0 neither loads nor shows hotel responses, 1 loads them without showing them, and 2
    // does both.
    const int responses = trackVariant("ugc_review_management_response_iphone");
    return {.showsReviewTitles = isPhone,
            .redesignEnabled = isPhone,
            .showsNoScoreHeaderView = trackVariant("revc_no_review_score_iphone") != 0,
            .showsUserPhotos = trackVariant("ugc_review_list_photos") == 1,
            .showsHelpfulVotes = trackVariant("ugc_review_list_helpful_votes") != 0,
            .rowHeightsCached = trackVariant("ugc_review_list_scroll_performance") != 0 && isPhone,
            .loadHotelResponses = responses > 0,
            .showHotelResponses = responses == 2,
            .showsCityExpertRecognition = trackVariant("ugc_city_expert_recognition") != 0,
            .showsReviewerStats = trackVariant("ugc_review_list_reviewer_stats") != 0};
}

ReviewPageOptions ReviewListFeatures::pageOptions() const
{
    return {.showsTitles = showsReviewTitles,
            .showsAvatars = redesignEnabled,
            .showsPhotos = showsUserPhotos,
            .showsHelpfulVotes = showsHelpfulVotes,
            .showsHotelierResponses = loadHotelResponses,
            .showsCityExperts = showsCityExpertRecognition,
            .showsReviewerStatistics = showsReviewerStats};
}
