/*
 * Chooses the room screen's layout and reports its goals for the same experiment. Both functions
 * test for a tablet first, so a phone gets its layout without asking for a variant and reports no
 * goals.
 */
#include "UI/RoomInfo/RoomInfoPresentation.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

static constexpr std::string_view sameScreenExperiment = "hp_ipad_use_same_screen_room_detail_ipad";

RoomInfoLayout currentRoomInfoLayout()
{
    return Device::isTablet() && trackVariant(sameScreenExperiment) == 0 ? RoomInfoLayout::Tablet
                                                                         : RoomInfoLayout::Phone;
}

void trackRoomInfoGoal(RoomInfoGoal goal)
{
    if (Device::isTablet())
        trackCustomGoal(int(goal), sameScreenExperiment);
}
