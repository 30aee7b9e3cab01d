#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVFloatingLayoutContainerView.h"

class RZRoomBlock;
class UILabel;

// Bound as "tapDelegate", so that the bound objects don't own the cell.
struct RZGroupSearchRoomRecommendationCellTapDelegateProxy : Object
{
    // The rectangle is in the sender's coordinates.
    std::function<void(const std::shared_ptr<const RZRoomBlock> &room, const QRectF &rect, UIView &sender)> itemTapped;
};

// One recommended offer, bound as "item", in the tablet's recommendation.
class RZGroupSearchRoomRecommendationsItemView : public SSVFloatingLayoutContainerView
{
public:
    RZGroupSearchRoomRecommendationsItemView();
    const Fields &fields() const override;

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
    void tapped();

    std::shared_ptr<UIView> roomItemView_;
    std::shared_ptr<UILabel> labelRoomBlockName_;
};
