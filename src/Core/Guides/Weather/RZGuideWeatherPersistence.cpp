/*
 * Fetches a city's forecast, keeps the raw days in the key-value storage and turns them into
 * values on reading. All cities share one dictionary, with the city's ID as the key, and each
 * entry has the days and the time of storing. Parsing happens in daysOf, so a stored forecast and
 * a fresh response are read alike.
 */
#include "Core/Guides/Weather/RZGuideWeatherPersistence.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/GuideRequests.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"

namespace {

const QString weatherKey = QStringLiteral("kKeyWeatherDataStorage");

QVariantMap storedForecasts()
{
    return KeyValueStorage::defaultStorage().objectForKey(weatherKey, KeyValueStorageCityGuideDomain).toMap();
}

QVariantMap storedForecast(qint64 ufi)
{
    return storedForecasts().value(QString::number(ufi)).toMap();
}

void storeWeatherData(const QVariantMap &days, qint64 ufi)
{
    // The other cities' forecasts have to be read and written back too, since they lie under the
    // same key. The city's own entry is replaced as a whole, so no days of an older forecast
    // remain.
    QVariantMap forecasts = storedForecasts();
    forecasts.insert(QString::number(ufi), QVariantMap{{"last_updated", Calendar::now()}, {"weather_data", days}});
    KeyValueStorage::defaultStorage().storeObject(forecasts, weatherKey, KeyValueStorageCityGuideDomain);
}

} // namespace

RequestHandle RZGuideWeatherPersistence::retrieveWeatherInfoForUFI(qint64 ufi, std::function<void(bool)> completion)
{
    constexpr int numberOfDays = 5;
    return backend().send(weatherRequest(ufi, Calendar::today(), numberOfDays),
                          [ufi, completion = std::move(completion)](const QVariant &answer, const Error &error) {
                              const QVariantMap days = withoutNulls(answer.toMap());
                              if (error)
                                  EventLog::skrell("RZGuideWeatherPersistenceFetchingError", error);
                              else if (days.isEmpty())
                                  EventLog::skrell("xml_weather_forecast_unavailable");
                              else
                                  storeWeatherData(days, ufi);
                              // Runs after the storing, so the completion can already read the new
                              // days with storedWeatherForUFI.
                              if (completion)
                                  completion(!error && !days.isEmpty());
                          });
}

std::vector<GuideWeatherDay> RZGuideWeatherPersistence::storedWeatherForUFI(qint64 ufi)
{
    return daysOf(storedForecast(ufi)["weather_data"].toMap());
}

std::vector<GuideWeatherDay> RZGuideWeatherPersistence::daysOf(const QVariantMap &response)
{
    std::vector<GuideWeatherDay> days;
    // The map is sorted by its keys as text, which for ISO dates is also the order in time:
    // 2024-05-09 comes before 2024-05-10. Entries with another key or without data are skipped.
    for (const auto &[date, entry] : response.asKeyValueRange()) {
        const QDate day = QDate::fromString(date, Qt::ISODate);
        const QVariantMap weather = entry.toMap();
        if (day.isValid() && !weather.isEmpty())
            days.push_back({day, stringForKey(weather, "icon"), doubleForKey(weather, "avg_tmp_c")});
    }
    return days;
}
