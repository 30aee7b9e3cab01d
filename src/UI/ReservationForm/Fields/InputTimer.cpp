/*
 * Measures the time from the latest start to the end of input and reports it under the field's
 * name. Construction, an explicit start and a return to the foreground each restart the clock.
 */
#include "UI/ReservationForm/Fields/InputTimer.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

InputTimer::InputTimer()
    : start_(Calendar::now()),
      foreground_(NotificationCenter::observe(UIApplicationWillEnterForegroundNotification,
                                              [this](const Notification &) { startMeasureTimeInputField(); }))
{
}

void InputTimer::startMeasureTimeInputField()
{
    start_ = Calendar::now();
}

void InputTimer::endMeasureTimeWithFieldName(const QString &name) const
{
    // Dividing as a double keeps fractions: 2500 ms gives 2.5.
    const double seconds = double(start_.msecsTo(Calendar::now())) / 1000;
    GoogleAnalyticsHelper::trackTimingEvent("data input", "Resvana Process", name, seconds);
}
