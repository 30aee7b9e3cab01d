#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Platform/Foundation/Calendar.h"

// Fixture with a reservation that is on the stand-in servers and in the application's store.
class StoredReservation : public ServersUnderTest
{
protected:
    // `values` are those of the servers' Reservations.h.
    void reserve(const QVariantMap &values = {})
    {
        const QVariantMap made =
            control("addReservation", {{"email", email}, {"hotel_id", hotelID}, {"values", values}});
        number = made["bn"].toString();
        AggregateResvanaCloud::instance()->addResvana(number, made["pincode"].toString(), {});
        ASSERT_TRUE(waitFor([&] { return stored() != nullptr; }));
        manager = std::make_shared<RZRemoteResvanaManager>(stored());
    }

    std::shared_ptr<RZCompletedResvana> stored() const
    {
        return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
    }

    QVariantMap onServer() const { return control("listReservations")[number].toMap(); }
    QVariantMap roomOnServer(int index) const { return onServer()["rooms"].toList().value(index).toMap(); }
    QVariantMap lastRequestOnServer() const
    {
        const QVariantList requests = onServer()["requests"].toList();
        return requests.isEmpty() ? QVariantMap() : requests.last().toMap();
    }
    void changeOnServer(const QVariantMap &values)
    {
        control("changeReservation", {{"bn", number}, {"values", values}});
    }

    void changeRoomOnServer(int index, const QVariantMap &values)
    {
        QVariantList rooms = onServer()["rooms"].toList();
        QVariantMap room = rooms[index].toMap();
        room.insert(values);
        rooms[index] = room;
        changeOnServer({{"rooms", rooms}});
    }
    // In each room.
    void setGuestsOnServer(int guests)
    {
        for (int index = 0; index < onServer()["rooms"].toList().size(); ++index)
            changeRoomOnServer(index, {{"guests", guests}});
    }

    QString email;    // of the account that the reservation belongs to, if any
    QVariant hotelID; // without it, the servers choose the property
    QString number;
    std::shared_ptr<RZRemoteResvanaManager> manager;
};
