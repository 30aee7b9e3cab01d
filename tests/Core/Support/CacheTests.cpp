/*
 * Checks how two caches keep values and when they forget them. Values are made by a block that
 * runs on a miss, and a counter or a changed result shows whether it ran. Notifications empty the
 * caches, so later lookups start afresh.
 */
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/RuntimeCache.h"
#include "Core/Support/ThreadsafeCache.h"
#include "ExperimentLibrary/ABTestingSDK.h"

#include <gtest/gtest.h>

#include <thread>

TEST(CacheTests, CachesValuesUntilContextIsCleared)
{
    int calls = 0;
    const auto height = [&](const char *text) {
        return RuntimeCache::cacheForContext("HotelCell")->objectForKey(text, [&] {
            // Computing a row re-enters the cache for its title height.
            return ++calls
                + RuntimeCache::cacheForContext("HotelCell")->objectForKey(std::pair(1, 2), [] { return 0.5; });
        });
    };
    // The first call gives 1 + 0.5, and the second returns it without counting. "Bristol" is a new
    // key and gives 2 + 0.5.
    EXPECT_EQ(height("Astoria"), 1.5);
    EXPECT_EQ(height("Astoria"), 1.5);
    EXPECT_EQ(height("Bristol"), 2.5);
    // A null result is cached too: the block runs once, which brings the count to 3.
    const auto nothing = [&] { return ++calls, std::shared_ptr<int>(); };
    RuntimeCache::cacheForContext("HotelCell")->objectForKey(1, nothing);
    EXPECT_EQ(RuntimeCache::cacheForContext("HotelCell")->objectForKey(1, nothing), nullptr);
    EXPECT_EQ(calls, 3);

    const auto held = RuntimeCache::cacheForContext("HotelCell");
    for (const QString &reason :
         {RZLanguageChange, kDidRefreshRemoteExperiments, UIApplicationDidReceiveMemoryWarningNotification}) {
        // Held so that the old cache stays alive and a new one can't have the same address.
        const auto before = RuntimeCache::cacheForContext("HotelCell");
        NotificationCenter::post(reason);
        EXPECT_NE(RuntimeCache::cacheForContext("HotelCell"), before) << qPrintable(reason);
    }
    EXPECT_EQ(held->objectForKey(QString("Astoria"), [] { return 0.0; }), 1.5);
}

TEST(CacheTests, ThreadsafeCacheHandlesConcurrentUseAndClearsOnNotification)
{
    ThreadsafeCache<QString, int> cache;
    ThreadsafeCache<QString, int> lasting(QStringList{});
    std::vector<std::jthread> threads;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([&] {
            for (int key = 1; key < 2000; ++key)
                EXPECT_EQ(cache.objectForKey(QString::number(key % 50), [&] { return key % 50; }), key % 50);
        });
    }
    // Joins the threads before the cache is used further.
    threads.clear();
    lasting.setObject(1, "a");
    // The value comes first, then the key. A stored 0 counts as missing, so the next lookup runs
    // its block.
    cache.setObject(0, "7");
    EXPECT_EQ(cache.objectForKey("7", [] { return 8; }), 8);
    NotificationCenter::post(UIApplicationDidReceiveMemoryWarningNotification);
    EXPECT_EQ(cache.objectForKey("7"), 0);
    EXPECT_EQ(lasting.objectForKey("a"), 1);
}
