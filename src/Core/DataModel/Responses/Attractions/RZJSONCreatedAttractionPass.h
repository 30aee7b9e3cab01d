#pragma once

#include "Core/DataModel/Responses/Attractions/RZJSONAttractionPassInfo.h"

// The response to the purchase of a pass.
struct RZJSONCreatedAttractionPass : RZJSONWrapper
{
    std::shared_ptr<const RZJSONAttractionPassInfo> data;
    QString display_message;
    bool success = false;
    QString system_message;

    // A refusal may carry data too, so without "success" only the pass codes prove the purchase.
    bool isBought() const { return success || (data && data->pass_info && !data->pass_info->pass_codes.empty()); }
    const Fields &fields() const override;
};
