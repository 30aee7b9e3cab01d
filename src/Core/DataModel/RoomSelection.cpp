#include "Core/DataModel/RoomSelection.h"

#include <utility>

namespace {

class NothingSelected : public RoomSelection
{
public:
    int bookedCountForRoom(const RZRoomBlock &) const override { return 0; }
    int cancelledCountForRoom(const RZRoomBlock &) const override { return 0; }
    int adultsCount() const override { return 0; }
};

std::shared_ptr<const RoomSelection> &pluggedIn()
{
    static std::shared_ptr<const RoomSelection> selection = std::make_shared<NothingSelected>();
    return selection;
}

} // namespace

void RoomSelection::plugIn(std::shared_ptr<const RoomSelection> selection)
{
    pluggedIn() = selection ? std::move(selection) : std::make_shared<NothingSelected>();
}

const RoomSelection &RoomSelection::current()
{
    return *pluggedIn();
}
