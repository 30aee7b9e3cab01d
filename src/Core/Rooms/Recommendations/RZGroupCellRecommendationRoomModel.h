#pragma once

#include "Core/Rooms/Recommendations/RZGroupCellRecommendationExtraBedModel.h"

class RZRoomBlock;

// The texts and prices of one recommended offer.
class RZGroupCellRecommendationRoomModel : public Object
{
public:
    using ExtraBeds = std::shared_ptr<RZGroupCellRecommendationExtraBedModel>;

    RZGroupCellRecommendationRoomModel(const Hotel &hotel, std::shared_ptr<const RZRoomBlock> room, int multiplier,
                                       int nights);
    const Fields &fields() const override;

    const std::shared_ptr<const RZRoomBlock> &roomBlock() const { return roomBlock_; }
    int multiplier() const { return multiplier_; }
    // These two are null if none are needed.
    const ExtraBeds &extraBed() const { return extraBed_; }
    const ExtraBeds &babyCot() const { return babyCot_; }

    // Of all recommended rooms of the offer, without extra beds.
    double totalPrice() const;
    double itemPrice() const { return totalPrice() / multiplier_; }

    QString roomNameText() const;
    QString additionalRoomInformationText() const;
    QString roomPriceText() const;
    // "2 x "
    QString roomMultiplierText() const;
    QString priceMultiplierText() const { return multiplier_ > 1 ? roomMultiplierText() : QString(); }

private:
    const std::shared_ptr<const RZRoomBlock> roomBlock_;
    const int multiplier_;
    const CurrencyCode currencyCode_;
    const ExtraBeds extraBed_, babyCot_;
};
