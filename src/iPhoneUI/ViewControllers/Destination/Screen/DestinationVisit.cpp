/*
 * Times each appearance of the screen and sends analytics events for it. begin() and end() come in
 * pairs and may repeat, while the set of recorded parts is kept between them, so a part seen in an
 * earlier appearance isn't sent again.
 */
#include "iPhoneUI/ViewControllers/Destination/Screen/DestinationVisit.h"

#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Platform/Foundation/Clock.h"

#include <cmath>

DestinationVisit::DestinationVisit(std::shared_ptr<const RZCompletedResvana> resvana) : resvana_(std::move(resvana)) {}

void DestinationVisit::begin()
{
    constexpr double interval = 5;
    startTime_ = Clock::now();
    timer_ = Clock::every(interval, [this] { trackTimeSpent(); });
}

void DestinationVisit::end()
{
    timer_.end();
    const int seconds = int(Clock::now() - startTime_);
    RZDestinationOSAnalytics::trackEvent("destination_os_screen_closed", *resvana_, {{"total_time", seconds}}, seconds);
}

void DestinationVisit::trackTimeSpent() const
{
    // Rounded, because a tick may come slightly early: 59.97 must count as 60 to pass the test
    // below.
    const int seconds = int(std::lround(Clock::now() - startTime_));
    // With a tick every 5 seconds, this lets 5, 10 and 60 through.
    if (seconds <= 10 || seconds == 60)
        RZDestinationOSAnalytics::trackEvent("destination_os_time_spent", *resvana_, {{"time_spent", seconds}},
                                             seconds);
}

void DestinationVisit::didScrollTo(const QString &entryPoint)
{
    if (trackedEntryPoints_.contains(entryPoint))
        return;
    trackedEntryPoints_.insert(entryPoint);
    RZDestinationOSAnalytics::trackEvent("destination_os_screen_scrolled", *resvana_, entryPoint);
}
