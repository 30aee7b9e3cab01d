#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/Reservations/ResvanasPersistence.h"
#include "Core/Stores/Reservations/Server/ResvanaRequests.h"
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

#include <benchmark/benchmark.h>

// The background part of a load: decrypting, decoding and restoring.
static void load500Reservations(benchmark::State &state)
{
    World world(1);
    const ServerCall call("", requestForAccountResvanas({}).requisites(), "https://images.resvana.test/");
    const auto properties = world.city(world.atlas().cities().front()).properties();
    const EncryptedDictionary dictionary(ResvanaCloudsDomain, "BenchmarkResvanas");
    const Error saving = dictionary.modify([&](QVariantMap &saved) {
        for (size_t index = 0; index < 500; ++index) {
            const StoredRecord made = Reservations(world).add(0, properties[index % properties.size()], {});
            saved.insert(made.key, resvanaFromGetMyResvanaCall(reservationResponse(made, call, world)).value());
        }
    });
    for (auto _ : state) {
        Error error;
        CompletedResvanas restored;
        for (const QVariant &saved : dictionary.read(&error))
            restored.push_back(RZCompletedResvana::fromSavedDictionary(saved.toMap()));
        if (saving || error || restored.size() != 500)
            state.SkipWithError("The reservations weren't loaded");
    }
    dictionary.removeAll();
}
BENCHMARK(load500Reservations)->Unit(benchmark::kMillisecond);
