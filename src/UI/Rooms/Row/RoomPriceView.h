/*
 * Declares the price part of an offer's row, which is filled by show() and has to be shown again
 * when the offer or the selection changes.
 */
#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class BonusPointsLabel;
class BudgetConformityLabel;
class DealsView;
class Hotel;
class RZRoomBlock;
class UILabel;

// An offer's deals, its price per room and its business travel badges.
class RoomPriceView : public FrameLayoutView
{
public:
    RoomPriceView();

    void show(const RZRoomBlock &room, const Hotel &hotel, TravelPurpose purpose);

private:
    QSizeF arrange(const FrameLayout &layout) const override;
    void layoutSubviews() override;
    void showPrices(const RZRoomBlock &room);

    const std::shared_ptr<DealsView> dealsView_;
    const std::shared_ptr<UILabel> fullPriceLabel_, currentPriceLabel_;
    const std::shared_ptr<BonusPointsLabel> bonusPointsLabel_;
    const std::shared_ptr<BudgetConformityLabel> budgetConformityLabel_;
    // Kept from show(), because measuring and configuring the deals view both need the deals again
    // once the width is known.
    std::vector<DealType> deals_;
};
