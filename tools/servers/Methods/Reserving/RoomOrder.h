#pragma once

#include "servers/World/WorldOffer.h"

#include <QVariant>

class ServerCall;
class World;

// The rooms that a call asks for, checked against what is available.
struct RoomOrder
{
    struct Line
    {
        WorldOffer offer;
        int count;

        double price() const { return offer.priceOfRooms(count); }
    };

    // Sets `fault` if the order can't be met.
    RoomOrder(const ServerCall &call, World &world);

    double price() const;
    int numberOfRooms() const;
    // The first day on which an offer ceases to be; invalid if none is refundable.
    QDate refundableUntil() const;

    QVariant fault;
    const WorldProperty *property = nullptr;
    WorldStay stay;
    std::vector<Line> lines;

private:
    QVariant readStay(const ServerCall &call, World &world);
    QVariant readLines(const ServerCall &call, World &world);
};
