/*
 * Presents one room block of a reservation as a fixed summary. The constructor reads all it shows
 * from its two arguments and keeps neither as a member, so a changed reservation needs a new view.
 */
#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class DealDiscountView;
class RZRoomBlock;
class Resvana;
class UIImageView;
class UILabel;

// The selected rooms of one offer, with their price, charges and deals.
class RZResvanaOverviewRoomBlockView : public FrameLayoutView
{
public:
    RZResvanaOverviewRoomBlockView(const Resvana &stay, const RZRoomBlock &room);

private:
    QSizeF arrange(const FrameLayout &layout) const override;
    double arrangeBadges(const FrameLayout &layout, double top) const;

    const std::shared_ptr<UILabel> nameLabel_, priceLabel_, mealPlanLabel_, extrasLabel_, extraChargesLabel_;
    const std::shared_ptr<DealDiscountView> dealDiscountView_;
    const std::shared_ptr<UIImageView> lumaroImageView_;
};
