/*
 * Records one funnel step for a search: exposure first, then the stages that fit the traveller,
 * then the goal.
 */
#include "Core/DataModel/Search/BusinessFunnel.h"

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void trackBusinessFunnelStep(std::string_view baseTag, const RZSearchOptions &search)
{
    const std::string experiment = tagForDevice(baseTag);
    const bool isForBusiness = search.inferredTravelPurpose() == TravelPurpose::Business;
    const bool usesBusinessTool = RequestIdentity::current().usesBusinessTool;
    trackExposure(experiment);
    if (isForBusiness)
        trackStage(1, experiment);
    if (usesBusinessTool)
        trackStage(2, experiment);
    // The stages overlap: a business trip made with the business tool counts in stages 1, 2 and 3,
    // a leisure trip with it only in stage 2.
    if (usesBusinessTool && isForBusiness)
        trackStage(3, experiment);
    trackCustomGoal(1, experiment);
}
