/*
 * Measures what a call costs the client when made with a typed request and when made by method
 * name. Each benchmark gives makeCalls a function that starts one call, and makeCalls starts a
 * batch and processes events until the whole batch has reported back.
 */
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Deals/RZKGetDealsRequestConfig.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>

// Client overhead with the network off: 200 concurrent calls, from request to completion.
template <class Call>
static void makeCalls(benchmark::State &state, Call call)
{
    constexpr int count = 200;
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken = "an-account"; });
    int completed = 0;
    for (auto _ : state) {
        // Without this reset, the second iteration would start at 200 and stop waiting at once.
        completed = 0;
        for (int i = 0; i < count; ++i)
            call([&] { ++completed; });
        while (completed < count)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
    state.SetItemsProcessed(state.iterations() * count);
    NetworkMonitor::simulate({});
}

static void callsWithTypedArguments(benchmark::State &state)
{
    makeCalls(state, [](auto done) {
        const RZKGetDealsRequestConfig request(QDate(2027, 5, 1), QDate(2027, 5, 3), "eu", -1);
        // The error is ignored because, with the network off, a failed call counts as completed
        // too.
        backend().send(request, DispatchQueue::main(), [done](const QVariant &, const Error &) { done(); }).detach();
    });
}
// Process CPU time includes the other threads, so work done off the main thread is measured as
// well.
BENCHMARK(callsWithTypedArguments)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();

static void callsByName(benchmark::State &state)
{
    makeCalls(state, [](auto done) {
        RPCManager::call("mobile.getDeals", {{"checkin", QDate(2027, 5, 1)}, {"limit", 100}}, {},
                         [done](const Error &) { done(); })
            .detach();
    });
}
BENCHMARK(callsByName)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime();
