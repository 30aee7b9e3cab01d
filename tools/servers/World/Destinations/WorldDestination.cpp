/*
 * Describes the climate and attractions of cities, from a table for the most visited ones and from
 * latitude and nearness to the sea for others. Two temperatures and a yearly rainfall are spread
 * over the months with one cosine wave, and the month with the best comfort follows from that.
 */
#include "servers/World/Destinations/WorldDestination.h"

#include "servers/World/WorldAtlas.h"

#include <QFile>

#include <algorithm>
#include <cmath>
#include <numbers>

// From -1 to 1, and 1 in the middle of the given month. Months may have a fraction.
static double yearlyWave(double month, double highestMonth)
{
    // A full turn takes 12 months: three months from the peak give 0, six give -1. December and
    // January join without a jump.
    return std::cos((month - highestMonth) * 2 * std::numbers::pi / 12);
}

const std::vector<WorldDestination> &WorldDestination::mostVisited()
{
    static const std::vector<WorldDestination> destinations = [] {
        QFile file(QStringLiteral(":/servers/Destinations/cities.tsv"));
        if (!file.open(QIODevice::ReadOnly))
            qFatal("The destinations are missing");
        std::vector<WorldDestination> all;
        file.readLine(); // the names of the columns
        for (const QString &line : QString::fromUtf8(file.readAll()).split(u'\n', Qt::SkipEmptyParts)) {
            const QStringList columns = line.split(u'\t');
            // A row needs at least eight columns; the second isn't used. Seasonality is stored in
            // tenths, so 3 becomes 0.3.
            all.push_back({columns.at(0).toLongLong(), columns.at(2).toDouble(), columns.at(3).toDouble(),
                           columns.at(4).toDouble(), columns.at(5).toInt(), columns.at(6).toDouble() / 10,
                           columns.at(7).split(u',')});
        }
        return all;
    }();
    return destinations;
}

// Milder at the sea, and warmest in July or January.
static WorldDestination estimated(const AtlasPlace &city)
{
    const double yearly = 29 - std::pow(std::abs(city.latitude) / 10, 2) * 0.75;
    // Negative in the south, which makes January the warmer month there. Inland at 40° the yearly
    // average is 17, the swing 9.6, and so January has 7.4 and July 26.6.
    const double swing = city.latitude * (city.isAtSea ? 0.17 : 0.24);
    // Warm places get most rain in their winter, colder ones in their summer. The comparison below
    // swaps the months for the southern hemisphere.
    const bool isWarm = std::abs(city.latitude) < 44;
    return {.cityId = city.id,
            .january = yearly - swing,
            .july = yearly + swing,
            .rain = city.isAtSea ? 900.0 : 700.0,
            .wettestMonth = isWarm == city.latitude > 0 ? 12 : 6,
            .seasonality = 0.3,
            .lovedFor = city.isAtSea && isWarm ? QStringList{"beach", "food", "family"}
                                               : QStringList{"nature", "food", "oldtown"}};
}

WorldDestination WorldDestination::of(const AtlasPlace &city)
{
    const auto found = std::ranges::find(mostVisited(), city.id, &WorldDestination::cityId);
    return found == mostVisited().end() ? estimated(city) : *found;
}

double WorldDestination::temperatureAt(double month) const
{
    constexpr double summer = 7;
    return (january + july) / 2 + (july - january) / 2 * yearlyWave(month, summer);
}

double WorldDestination::temperatureOn(QDate day) const
{
    constexpr double middle = 15, month = 30;
    // The 15th stands for the month itself, so 30 January gives 1.5.
    return temperatureAt(day.month() + (day.day() - middle) / month);
}

QString WorldDestination::picturedSubject() const
{
    const QStringList indoors{"food", "shopping", "nightlife"};
    const auto found = std::ranges::find_if(lovedFor, [&](const QString &each) { return !indoors.contains(each); });
    return found == lovedFor.end() ? QStringLiteral("architecture") : *found;
}

double WorldDestination::rainIn(int month) const
{
    // With 1200 mm and a seasonality of 0.3, months range from 70 to 130 mm.
    return rain / 12 * (1 + seasonality * yearlyWave(month, wettestMonth));
}

bool WorldDestination::isWetIn(int month) const
{
    constexpr double wet = 70; // millimetres; cold air brings less
    return rainIn(month) >= (temperatureIn(month) < 4 ? wet / 2 : wet);
}

double WorldDestination::comfortIn(int month) const
{
    // Needs at least one entry in lovedFor, which both sources provide.
    const double ideal = lovedFor.front() == u"snow" ? -4 : lovedFor.front() == u"beach" ? 27 : 21;
    // 25 mm of rain weigh as much as one degree away from the ideal.
    return -std::abs(temperatureIn(month) - ideal) - rainIn(month) / 25;
}

int WorldDestination::bestMonth() const
{
    int best = 1;
    for (int month = 2; month <= 12; ++month) {
        if (comfortIn(month) > comfortIn(best))
            best = month;
    }
    return best;
}

int monthsBetween(int month, int other)
{
    const int apart = std::abs(month - other);
    // January and December are 11 apart one way and 1 the other.
    return std::min(apart, 12 - apart);
}
