/*
 * Checks that entering the background during a download leads to one reminder when the remaining
 * background time runs short. The tests set that time and advance a held clock themselves, then
 * count the reminders among the recorded analytics events.
 */
#include "Core/Guides/Notifying/GuideDownloadReminder.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Foundation/BackgroundTime.h"
#include "Platform/Foundation/Clock.h"

namespace {

class GuideDownloadReminderTests : public GuidesUnderTest
{
protected:
    GuideDownloadReminderTests() { Clock::hold(); }

    static int reminders()
    {
        const auto events = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event);
        return int(std::ranges::count_if(events, [](const QVariantMap &event) {
            // Looks at the values of the event under whatever key they are stored.
            return event.values().contains("Guide downloader background reminder shown");
        }));
    }

    GuideDownloadReminder reminder;
};

} // namespace

TEST_F(GuideDownloadReminderTests, RemindsOnceWhenTimeRunsOutDuringDownload)
{
    BackgroundTime::setRemaining(30);
    // Just 30 seconds are left, but nothing is being downloaded, so there is no reminder.
    reminder.didEnterBackground();
    EXPECT_EQ(reminders(), 0);

    BackgroundTime::setRemaining(100);
    store().downloadCityGuide(city);
    reminder.didEnterBackground();
    EXPECT_EQ(reminders(), 0);
    // With 100 seconds left nothing was shown; the reminder comes when the clock moves on and
    // finds 55.
    BackgroundTime::setRemaining(55);
    Clock::advance(30);
    EXPECT_EQ(reminders(), 1);
}

TEST_F(GuideDownloadReminderTests, IsSilentAfterEndOfDownload)
{
    BackgroundTime::setRemaining(100);
    store().downloadCityGuide(city);
    reminder.didEnterBackground();
    // The download must be over before the clock moves, as the times are otherwise those of the
    // test above.
    EXPECT_TRUE(waitFor([] { return store().numberOfDownloads() == 0; }));
    BackgroundTime::setRemaining(55);
    Clock::advance(30);
    EXPECT_EQ(reminders(), 0);
}
