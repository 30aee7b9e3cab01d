/*
 * Remembers a start time for each name. Stopping logs the seconds since then as a Kpi event and
 * forgets the name, so a second stop logs nothing.
 */
#include "Core/Tracking/RKKPITimer.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"

RKKPITimer &RKKPITimer::sharedKPITimer()
{
    return singleton([] { return RKKPITimer(); });
}

void RKKPITimer::startTimingKPI(const QString &name)
{
    // Starting a name again replaces its earlier time.
    if (!name.isEmpty())
        started_[name] = Clock::now();
}

void RKKPITimer::stopTimingKPI(const QString &name)
{
    if (const auto started = started_.constFind(name); started != started_.constEnd()) {
        EventLog::skrell(name, SkrellType::Kpi, {{"seconds", Clock::now() - *started}});
        started_.erase(started);
    }
}
