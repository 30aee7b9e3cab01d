/*
 * Checks the in-memory record of analytics calls, which keeps a limited number of entries for each
 * kind, and the date of first use, which is written once and then kept.
 */
#include "Core/Tracking/AnalyticsSink.h"

#include "Core/Tracking/FirstUse.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

TEST(AnalyticsSinkTests, KeepsOnlyLatestRecords)
{
    // Tracks one screen more than fits, "0" up to the capacity, so "0" is pushed out and "1" is
    // now the oldest.
    for (size_t i = 0; i <= AnalyticsSink::capacity; ++i)
        GoogleAnalyticsHelper::trackScreen(QString::number(i));
    const auto screens = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Screen);
    ASSERT_EQ(screens.size(), AnalyticsSink::capacity);
    EXPECT_EQ(screens.front()["screen"], "1");
    EXPECT_TRUE(AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event).empty());
}

TEST(AnalyticsSinkTests, LastActionNamesDynamicClass)
{
    // The cast hides the generated test class, so its name can come only from the object's runtime
    // type.
    RZCrashlyticsWrapper::setSelector("actionSearch", static_cast<const testing::Test &>(*this));
    const QVariantMap action = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::LastAction).at(0);
    EXPECT_TRUE(action["Class"].toString().startsWith("AnalyticsSinkTests_"));
    EXPECT_EQ(action["Selector"], "actionSearch");
}

TEST(FirstUseTests, KeepsDateOfFirstLaunch)
{
    // Zero means that no first use has been recorded yet.
    EXPECT_EQ(firstUseInSeconds(), 0);
    for (const qint64 launch : {1'800'000'000, 1'900'000'000}) {
        Calendar::setNow(QDateTime::fromSecsSinceEpoch(launch, Qt::UTC));
        recordFirstUse();
        EXPECT_EQ(firstUseInSeconds(), 1'800'000'000);
    }
}
