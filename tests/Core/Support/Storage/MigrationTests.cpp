/*
 * Checks that a migration is tried again at the next start after it reports MissingPhotos, and no
 * longer once it has reported Successful.
 */
#include "Core/Support/Storage/RZMigrationAssistant.h"

#include "Platform/Foundation/Singletons.h"

#include <gtest/gtest.h>

TEST(MigrationTests, RetriesAtEachLaunchUntilItSucceeds)
{
    using Moved = RZMigrationAssistant::PhotosMoved;
    const auto isTried = [](Moved result) {
        bool hasRun = false;
        RZMigrationAssistant([&] {
            hasRun = true;
            return result;
        }).startAsynchronousMigration();
        Singletons::reset(Singletons::Lifetime::Activity); // waits for background work
        return hasRun;
    };
    // The order matters, as each call starts from the state that the one before left.
    EXPECT_TRUE(isTried(Moved::MissingPhotos));
    EXPECT_TRUE(isTried(Moved::Successful));
    EXPECT_FALSE(isTried(Moved::Successful));
}
