#pragma once

#include "Core/Stores/Reservations/ResvanasPersistence.h"
#include "Core/Stores/Reservations/Server/MyResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

// Saves reservations of the stand-in world, as a store would.
inline Error storeReservations(const EncryptedDictionary &dictionary, size_t count)
{
    World world(1);
    const ServerCall call("", requestForAccountResvanas({}).requisites(), "https://images.resvana.test/");
    const auto properties = world.city(world.atlas().cities().front()).properties();
    return dictionary.modify([&](QVariantMap &saved) {
        for (size_t index = 0; index < count; ++index) {
            // The index wraps around: with 3 properties, a count of 5 books the first two twice.
            const StoredRecord made = Reservations(world).add(0, properties[index % properties.size()], {});
            saved.insert(made.key, resvanaFromGetMyResvanaCall(reservationResponse(made, call, world)).value());
        }
    });
}
