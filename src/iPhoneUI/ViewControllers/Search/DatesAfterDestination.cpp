/*
 * Decides whether the date picker should open by itself and keeps that answer in the user
 * defaults, so it outlasts the process. The answer is worked out at construction and at each
 * return to the foreground, from the time when the app was last left, and taking it clears it.
 */
#include "iPhoneUI/ViewControllers/Search/DatesAfterDestination.h"

#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"

static const QString isDueKey = QStringLiteral("shouldShowDatePickerImmediately");
static const QString leftAtKey = QStringLiteral("dateAppWentToBackground");

static void store(const QString &key, const QVariant &value)
{
    const auto defaults = UserDefaults::standard();
    defaults->set(key, value);
    defaults->synchronize();
}

DatesAfterDestination::DatesAfterDestination()
    : wentToBackground_(NotificationCenter::observe(UIApplicationDidEnterBackgroundNotification,
                                                    [](const Notification &) { applicationWentToBackground(); })),
      foregroundObserver_(NotificationCenter::observe(UIApplicationWillEnterForegroundNotification,
                                                      [](const Notification &) { decide(); }))
{
    decide();
}

void DatesAfterDestination::decide()
{
    constexpr qint64 hour = 3600;
    const QDateTime leftAt = UserDefaults::standard()->object(leftAtKey).toDateTime();
    // No stored time means a first run, so the picker is due. Otherwise 3599 seconds away is too
    // short and 3600 is enough. The absolute value makes a clock set back by an hour or more count
    // too.
    store(isDueKey, !leftAt.isValid() || std::abs(leftAt.secsTo(Calendar::now())) >= hour);
}

void DatesAfterDestination::applicationWentToBackground()
{
    // While the picker is still due, the old time stays, so a short trip to the background can't
    // cancel it.
    if (!UserDefaults::standard()->boolean(isDueKey))
        store(leftAtKey, Calendar::now());
}

bool DatesAfterDestination::take()
{
    if (!UserDefaults::standard()->boolean(isDueKey))
        return false;
    store(isDueKey, false);
    return true;
}
