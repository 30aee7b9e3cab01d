#pragma once

#include "Platform/Foundation/RequestHandle.h"

#include <QDateTime>
#include <QVariantMap>

#include <functional>
#include <vector>

struct GuideWeatherDay
{
    QDate day;
    QString icon; // see iconTypeForWeather()
    double averageCelsius = 0;
};

// The forecast for a city. The last one received is kept for use offline. Main thread only.
class RZGuideWeatherPersistence
{
public:
    // For today and the next four days. Completes with false after a failure, which keeps the stored forecast.
    static RequestHandle retrieveWeatherInfoForUFI(qint64 ufi, std::function<void(bool hasSucceeded)> completion = {});
    static std::vector<GuideWeatherDay> storedWeatherForUFI(qint64 ufi);

    // The days of a server's response, in order.
    static std::vector<GuideWeatherDay> daysOf(const QVariantMap &response);
};
