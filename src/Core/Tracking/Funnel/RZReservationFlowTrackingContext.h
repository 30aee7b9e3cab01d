#pragma once

#include <QSet>
#include <QString>

#include <map>
#include <set>

class RZRoomBlock;
class Resvana;

// Where rooms were seen and selected on the way to a reservation. The screen that starts one creates it and shares it
// with the screens that it opens.
class RZReservationFlowTrackingContext
{
public:
    // The values are reported.
    enum class Origin { Other, RoomList, RoomPage, HotelPage };

    void markRoomSeen(const RZRoomBlock &room);
    void markRoomSelected(const RZRoomBlock &room, Origin origin);
    bool isRoomSelected(const RZRoomBlock &room) const;
    void setReservedFrom(Origin origin) { reservedFrom_ = origin; }

    // Reports how the reserved rooms were chosen.
    void trackForResvana(const Resvana &stay) const;

private:
    QSet<QString> seenBlockIds_;
    std::map<QString, std::set<Origin>> originsByBlockId_;
    Origin reservedFrom_ = Origin::Other;
};
