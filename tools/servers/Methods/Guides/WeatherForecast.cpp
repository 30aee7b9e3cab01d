/*
 * Makes up a day's weather from the city's usual temperature and a random generator seeded with
 * the city and the day. The order of the draws is part of the result: another draw in between
 * would change the forecasts.
 */
#include "servers/Methods/Guides/WeatherForecast.h"

#include "servers/World/Destinations/WorldDestination.h"
#include "servers/World/WorldAtlas.h"
#include "servers/World/WorldRandom.h"

static QString temperature(int degrees, const QString &language)
{
    // 21 degrees become 37.8, rounded to 38, plus 32: "70°F".
    return language == u"en-us" ? QStringLiteral("%1°F").arg(qRound(degrees * 1.8) + 32)
                                : QStringLiteral("%1°C").arg(degrees);
}

QVariantMap weatherForecast(const AtlasPlace &city, QDate day, const QString &language)
{
    WorldRandom rng(WorldRandom::seed(quint64(city.id), quint64(day.toJulianDay())));
    const int degrees = qRound(WorldDestination::of(city).temperatureOn(day) + rng.between(-3, 3));
    const QStringList dry{"sun", "sun", "partlycloud", "lightcloud", "cloud", "fog"};
    const QStringList wet{"lightrainsun", "lightrain", "rain", "rainthunder"}, frozen{"snow", "snowsun", "sleet"};
    // About two days in three are dry, however cold. The rest have snow or sleet up to 1 degree
    // and rain above that.
    const QStringList &icons = rng.chance(0.65) ? dry : degrees <= 1 ? frozen : wet;
    return {{"date", day.toString(Qt::ISODate)},
            {"icon", icons[rng.below(int(icons.size()))]},
            {"avg_tmp_c", degrees},
            {"avg_tmp_localized", temperature(degrees, language)},
            {"min_tmp_c", degrees - 4},
            {"max_tmp_c", degrees + 4}};
}
