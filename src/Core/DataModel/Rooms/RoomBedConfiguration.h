#pragma once

#include <QString>

#include <vector>

struct RoomBedType
{
    QString name;
    int count = 0;
    QString description;
    QString descriptionImperial;

    // In the units that the user has chosen.
    QString localizedDescription() const;

    friend bool operator==(const RoomBedType &, const RoomBedType &) = default;
};

// One way in which the beds of a room can be made up.
struct RoomBedConfiguration
{
    std::vector<RoomBedType> roomBedTypes;

    // "1 sofa bed, 2 single beds"
    QString localizedDescription() const;

    friend bool operator==(const RoomBedConfiguration &, const RoomBedConfiguration &) = default;
};
