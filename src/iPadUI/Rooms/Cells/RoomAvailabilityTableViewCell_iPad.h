/*
 * Declares a header cell that gets its taps as callbacks at construction and its data through
 * show(), which may be called as often as the stay changes.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPadUI/Rooms/Cells/RZOutlinedCheckInCheckOutButtonsView.h"

class Hotel;
class IconDescriptionView;
class NoCCForTonightView;
class RZSaleTagView;
class Resvana;
class UIButton;

// The header of the tablet's rooms: the dates, what the prices are for, and whether a card is needed. Self-sizing.
class RoomAvailabilityTableViewCell_iPad : public UITableViewCell
{
public:
    // Passed on to the buttons in the constructor; there is no way to replace them later.
    struct Actions
    {
        RZOutlinedCheckInCheckOutButtonsView::Action changeCheckInDate, changeCheckOutDate;
        std::function<void()> showBestPrice;
    };

    explicit RoomAvailabilityTableViewCell_iPad(const Actions &actions);

    void show(const Hotel &hotel, const Resvana &stay);
    // Gives a popover something to point at without revealing that it is a button.
    std::shared_ptr<UIView> bestPriceButton() const;

private:
    void setUpBanners();
    bool isElementByDefault() const override { return false; }

    // The pointers are const: the views live as long as the cell, and updates change only their
    // contents.
    const std::shared_ptr<UILabel> priceLabel_;
    const std::shared_ptr<UIButton> bestPriceButton_;
    const std::shared_ptr<RZOutlinedCheckInCheckOutButtonsView> outlinedDatesButtonsView_;
    const std::shared_ptr<RZSaleTagView> saleTagView_;
    const std::shared_ptr<IconDescriptionView> noCardBanner_;
    const std::shared_ptr<NoCCForTonightView> noCardTonightBanner_;
};
