#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Resvana;
class URLImageView;

// The summary at the top of the first step: the property, the dates, the rooms and the total. Sizes itself.
class ResvanaDetailHotelCell : public UITableViewCell
{
public:
    struct Actions
    {
        std::function<void()> openPictures = {};
        // With it, each room has its own line and a button adds another.
        std::function<void()> addRoom = {};
    };

    ResvanaDetailHotelCell(std::shared_ptr<const Resvana> stay, Actions actions);

    // Call it when the rooms or their prices have changed.
    void update();

private:
    void setUpPicture();
    std::shared_ptr<UIView> makeHeader() const;
    std::shared_ptr<UIView> makeDates() const;
    std::shared_ptr<UIView> makeAddRoomButton(bool showsTotal) const;

    const std::shared_ptr<const Resvana> stay_;
    const Actions actions_;
    const std::shared_ptr<URLImageView> hotelPicture_;
    std::shared_ptr<UIView> summary_;
};
