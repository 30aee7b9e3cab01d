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
        stay->setHotel(loadHotel()); // members have their own prices
        stay->clearBookedCountForAllRooms();
        room = *std::ranges::find_if(stay->hotel()->rooms(), &RZRoomBlock::refundable);
        stay->setBookedCount(1, *room);
    }

    std::shared_ptr<const RZRoomBlock> room;
};
