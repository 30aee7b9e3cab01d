/*
 * Starts from the full row order and erases what the search or an experiment rules out, so the
 * remaining rows keep their relative order.
 */
#include "Core/PropertyPage/RZHotelViewControllerFillHelper.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

std::vector<RZHotelDataItemType> RZHotelViewControllerFillHelper::dataItemsTypes()
{
    using enum RZHotelDataItemType;
    std::vector types{
        PlainTitle,           Pictures,    Location,       BusinessSummary, HotelInfo,
        Highlights,           MatchForYou, NoCreditCard,   Rooms,           LumaroBenefits,
        NoCreditCardTonight,  Reviews,     ReviewYourStay, BusinessReviews, CheckInOut,
        BusinessFacilities,   ShareWechat, Facilities,     Policies,        BestPriceGuarantee,
        ImportantInformation,
    };

    // Read without an exposure, which is tracked only for a property that matches.
    if (RZFlatExperimentsController::sharedController().variantForExperimentWithTagname(
            "hp_personalized_rank_matching_cell_iphone")
        == 0)
        std::erase(types, MatchForYou);

    const bool isForBusiness =
        orEmpty(HotelResults::instance().searchOptions()).inferredTravelPurpose() == TravelPurpose::Business;
    // The short circuit matters: trackVariant() also records the exposure, which must not happen
    // for searches that aren't for business.
    const bool hasSummary = isForBusiness && trackVariant("bb_hp_business_summary_iphone") != 0;
    if (!hasSummary)
        std::erase(types, BusinessSummary);
    // A business search shows exactly one of the two rows, the summary or the facilities. Any
    // other search shows neither.
    if (!isForBusiness || hasSummary)
        std::erase(types, BusinessFacilities);

    // Tracked on each call, whatever the search.
    if (trackVariant("ugc_hp_review_your_stay_cta_iphone") == 0)
        std::erase(types, ReviewYourStay);
    return types;
}
