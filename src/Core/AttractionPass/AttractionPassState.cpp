/*
 * Reads the pass data held in a reservation and sorts it into three states. Data that can't be
 * read becomes an empty object, so callers need no null check.
 */
#include "Core/AttractionPass/AttractionPassState.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"

std::shared_ptr<const RZJSONAttractionPassInfo> attractionPassInfo(const RZCompletedResvana &resvana)
{
    const auto info = RZJSONWrapper::fromJSON<RZJSONAttractionPassInfo>(resvana.attractionPass);
    return info ? info : std::make_shared<RZJSONAttractionPassInfo>();
}

AttractionPassState attractionPassState(const RZCompletedResvana &resvana)
{
    const auto info = attractionPassInfo(resvana);
    // Tested first, so it wins: data with both allow_pass_creation and pass_info gives
    // CanBeBought, not Bought.
    if (info->allow_pass_creation)
        return AttractionPassState::CanBeBought;
    return info->pass_info ? AttractionPassState::Bought : AttractionPassState::NotOffered;
}

RZJSONList<RZJSONAttractionPassCode> attractionPassCodes(const RZJSONAttractionPassInfo &info)
{
    return orEmpty(info.pass_info).pass_codes;
}
