#pragma once

#include <QString>

#include <vector>

struct RoomBedType
{
    QString name;
    int count = 0;
    QString description;
    QString descriptionImperial;

    friend bool operator==(const RoomBedType &, const RoomBedType &) = default;
};

// One way in which the beds of a room can be made up.
struct RoomBedConfiguration
{
    std::vector<RoomBedType> roomBedTypes;

    friend bool operator==(const RoomBedConfiguration &, const RoomBedConfiguration &) = default;
};
