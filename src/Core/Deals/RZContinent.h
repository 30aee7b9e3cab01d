#pragma once

#include "Core/Deals/RZContinentCity.h"

// A continent's cities that have secret deals.
struct RZContinent : RZJSONWrapper
{
    qint64 continent_id = 0;
    QString continent_abbr;
    QString continent_name;
    QString continent_name_trans;
    RZJSONList<RZContinentCity> cities;

    const Fields &fields() const override;

    // The nearest first. Cities at the same distance keep their order.
    void sortCitiesFromLocation(const CLLocationCoordinate2D &location);
    // By translated name.
    void sortCitiesWithAlpha();

    friend bool operator==(const RZContinent &a, const RZContinent &b) { return a.continent_id == b.continent_id; }
};
