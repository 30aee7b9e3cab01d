#pragma once

#include <QDate>
#include <QStringList>

#include <vector>

struct AtlasPlace;

// What a traveller wants to know about a city before choosing it: its climate and what it is loved for.
struct WorldDestination
{
    qint64 cityId = 0;
    double january = 0, july = 0; // average temperatures in °C
    double rain = 0;              // millimetres a year
    int wettestMonth = 1;
    double seasonality = 0;    // of the rain: 0 is the same in each month, 1 leaves the driest month without any
    QStringList lovedFor = {}; // "beach", "food" and so on; the most praised first

    // The most visited cities, largest first. Their facts are known.
    static const std::vector<WorldDestination> &mostVisited();
    // Estimated from the position if the city isn't one of them.
    static WorldDestination of(const AtlasPlace &city);

    double temperatureIn(int month) const { return temperatureAt(month); }
    double temperatureOn(QDate day) const;
    double rainIn(int month) const;
    bool isWetIn(int month) const;
    // The month with the most pleasant weather for what the city is loved for.
    int bestMonth() const;
    // What a picture of the city shows: something outdoors, if possible.
    QString picturedSubject() const;
    bool isFor(const char *subject) const { return lovedFor.contains(QLatin1String(subject)); }

private:
    double temperatureAt(double month) const; // 1.5 is the end of January
    // Higher is better.
    double comfortIn(int month) const;
};

// The shorter way around the year.
int monthsBetween(int month, int other);
