#pragma once

#include "Core/DataModel/Responses/Attractions/RZJSONAttractionPassInfo.h"

class RZCompletedResvana;

enum class AttractionPassState { NotOffered, CanBeBought, Bought };

// What the server says about a reservation's pass. Never null.
std::shared_ptr<const RZJSONAttractionPassInfo> attractionPassInfo(const RZCompletedResvana &resvana);
AttractionPassState attractionPassState(const RZCompletedResvana &resvana);
// Empty without a pass.
RZJSONList<RZJSONAttractionPassCode> attractionPassCodes(const RZJSONAttractionPassInfo &info);
