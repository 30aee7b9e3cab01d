#pragma once

#include "Core/Rooms/Recommendations/RecommendedExtraBeds.h"
#include "Platform/Foundation/Object.h"

// The texts for the extra beds, or the baby cots, of one recommended offer.
class RZGroupCellRecommendationExtraBedModel : public Object
{
public:
    RZGroupCellRecommendationExtraBedModel(const RecommendedExtraBeds &beds, int nights) : beds_(beds), nights_(nights)
    {
    }
    const Fields &fields() const override;

    bool isFree() const { return beds_.totalPrice == 0; }
    QString itemsText() const;
    QString itemsPriceText() const;
    QString pricePlanText() const { return beds_.pricePlanString(nights_, false); }
    QString freeItemText() const;

private:
    const RecommendedExtraBeds beds_;
    const int nights_;
};
