#include "Core/Support/Storage/RZMigrationAssistant.h"

#include <gtest/gtest.h>

#include <future>

TEST(MigrationTests, RetriesAtEachLaunchUntilItSucceeds)
{
    using Moved = RZMigrationAssistant::PhotosMoved;
    const auto isTried = [](Moved result) {
        const auto tried = std::make_shared<std::promise<void>>();
        RZMigrationAssistant([tried, result] {
            tried->set_value();
            return result;
        }).startAsynchronousMigration();
        return tried->get_future().wait_for(std::chrono::milliseconds(500)) == std::future_status::ready;
    };
    EXPECT_TRUE(isTried(Moved::MissingPhotos));
    EXPECT_TRUE(isTried(Moved::Successful));
    EXPECT_FALSE(isTried(Moved::Successful));
}
