#pragma once

#include "servers/World/WorldOffer.h"

#include <QHash>

class World;

// What is left to sell: the generated offers, less the rooms that were reserved through these servers.
class RoomInventory
{
public:
    // The rooms of `ignoredReservation` count as free, for moving it.
    explicit RoomInventory(World &world, const QString &ignoredReservation = {});

    // The cheapest first.
    std::vector<WorldOffer> offers(const WorldProperty &property, const WorldStay &stay) const;
    // The rooms of this reservation count until they are cancelled.
    static void recordSale(World &world, const QString &reservationNumber);

private:
    struct Sale
    {
        QDate checkin, checkout;
    };

    World &world_;
    QMultiHash<qint64, Sale> salesByRoomID_;
};
