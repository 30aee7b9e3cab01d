/*
 * Declares the view that draws an offer and works out its own height. It takes its data once, in
 * the constructor, and leaves the button's title, state and action to its owner.
 */
#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class DealsView;
class RZRoomBlock;
class Resvana;
class UIButton;
class UILabel;

// The content of the reserve row.
class DirectBookView : public FrameLayoutView
{
public:
    // Both arguments are read during construction and not kept, so a changed stay or offer needs a
    // new view.
    DirectBookView(const Resvana &stay, const RZRoomBlock &room);

    UIButton &bookRoomButton() const { return *bookRoomButton_; }

private:
    void showPrice(const Resvana &stay, const RZRoomBlock &room);
    void showConditions(const RZRoomBlock &room);
    void addBadges(const Resvana &stay, const RZRoomBlock &room);

    void layoutSubviews() override;
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<UILabel> titleLabel_, nameLabel_, strikeoutPriceLabel_, priceLabel_, occupancyLabel_,
        nightsLabel_;
    // Holds just the labels to be shown, from top to bottom, and isn't changed after construction.
    std::vector<std::shared_ptr<UILabel>> conditions_; // one below the other
    // Kept because the deals are laid out and measured again for the width at hand.
    const std::vector<DealType> deals_;
    const std::shared_ptr<DealsView> dealsView_;
    const std::shared_ptr<UIButton> bookRoomButton_;
};
