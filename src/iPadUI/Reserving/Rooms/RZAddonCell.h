#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZRoomBlock;
class Resvana;
struct RoomAddon;

// An extra for one booked room, with its price. The switch changes the reservation at once. Sizes itself.
class RZAddonCell : public UITableViewCell
{
public:
    RZAddonCell(const RoomAddon &addon, const std::shared_ptr<Resvana> &stay,
                const std::shared_ptr<const RZRoomBlock> &room, size_t roomIndex);

protected:
    bool isElementByDefault() const override { return false; }
};
