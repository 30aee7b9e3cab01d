#pragma once

#include "Core/Reserving/MemberWithCards.h"

// The member is signed in, and has selected one refundable room.
class MemberStay : public MemberWithCards
{
protected:
    static inline const QString member = "member@example.com";

    MemberStay()
    {
        signIn();
        stay->clearBookedCountForAllRooms();
        stay->setBookedCount(1, *room);
    }

    const std::shared_ptr<const RZRoomBlock> room =
        *std::ranges::find_if(stay->hotel()->rooms(), &RZRoomBlock::refundable);
};
