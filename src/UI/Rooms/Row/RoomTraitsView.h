/*
 * Declares the traits part of an offer's row; show() has to be called for each offer, as it
 * decides which labels are visible.
 */
#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class FreeCancellationLabel;
class Hotel;
class RZBorderedLabel;
class RZRoomBlock;
class UILabel;

// An offer's size, beds, conditions, meals and charges.
class RoomTraitsView : public FrameLayoutView
{
public:
    RoomTraitsView();

    void show(const RZRoomBlock &room, const Hotel &hotel);

private:
    QSizeF arrange(const FrameLayout &layout) const override;
    // Hides the notice unless the offer is a domestic rate in mainland China, and fills it only
    // when it is visible.
    void showDomesticRate(const RZRoomBlock &room, const Hotel &hotel);

    const std::shared_ptr<RZBorderedLabel> domesticRateLabel_;
    const std::shared_ptr<FreeCancellationLabel> freeCancellationLabel_;
    const std::shared_ptr<UILabel> roomSizeLabel_, bedTypeLabel_, conditionsLabel_, breakfastLabel_, includedLabel_;
};
