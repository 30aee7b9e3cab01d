#pragma once

#include <atomic>
#include <mutex>
#include <type_traits>

// The registry of all global mutable state. The application never destroys a singleton, so work that is still running
// at exit can use it. Tests reset the registry, and the next access creates a new instance.
class Singletons
{
public:
    enum class Lifetime {
        Activity,    // work on other threads, which the destructor stops before anything else is destroyed
        Application, // lost when the application restarts
        Device,      // the simulated device: date, position, network, text size
    };

    // For tests, on the main thread. Ends what the end of the process would end: transfers, timers, queued callbacks
    // and notification observers. Then destroys the singletons of that lifetime and the shorter ones, newest first.
    static void reset(Lifetime lifetime);

    template <Lifetime lifetime, class Make>
    static auto &get(Make make)
    {
        using T = std::invoke_result_t<Make>;
        static constinit std::atomic<T *> instance = nullptr;
        static constinit std::mutex creation;
        if (T *existing = instance.load(std::memory_order_acquire))
            return *existing;
        std::lock_guard guard(creation);
        if (!instance) {
            instance = new T(make());
            add(lifetime, [] { delete instance.exchange(nullptr); });
        }
        return *instance.load();
    }

private:
    static void add(Lifetime lifetime, void (*destroy)());
};

// The value that `make` returns, created on first use from any thread. Each lambda has its own instance:
//
//     CitiesDB &CitiesDB::instance() { return singleton([] { return CitiesDB(path()); }); }
//
// Use it in place of a mutable static variable, and don't keep the reference in one. Tables that are filled once
// before main() stay static, because a reset would empty them.
template <class Make>
auto &singleton(Make make)
{
    return Singletons::get<Singletons::Lifetime::Application>(make);
}

// The one default-constructed T.
template <class T>
T &singleton()
{
    return singleton([] { return T(); });
}

// Like singleton<T>(), but survives a restart of the application within a test.
template <class T>
T &deviceSingleton()
{
    return Singletons::get<Singletons::Lifetime::Device>([] { return T(); });
}
