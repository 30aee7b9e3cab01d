#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class DoubleDetailCell;
class RZRoomBlock;
class Resvana;
class SwitchControl;
class URLImageView;

// A room's photo beside three rows: its guest, the smoking preference and a link to its conditions.
// Shown only in the catalogue.
class RoomDetailsTableViewCell : public UITableViewCell
{
public:
    static constexpr double expectedHeight = 132;

    RoomDetailsTableViewCell();

    void configureWithRoom(const Resvana &stay, const RZRoomBlock &room, size_t roomIndex);
    // The owner gives it its field.
    const std::shared_ptr<DoubleDetailCell> &guestNameCell() const { return guestNameCell_; }

protected:
    bool isElementByDefault() const override { return false; }

private:
    const std::shared_ptr<URLImageView> photoThumbnailView_;
    const std::shared_ptr<DoubleDetailCell> guestNameCell_;
    const std::shared_ptr<UILabel> smokingPreferenceLabel_;
    const std::shared_ptr<SwitchControl> smokingPreferenceSwitch_;
};
