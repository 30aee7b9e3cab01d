#pragma once

#include "servers/World/WorldProperty.h"

class StreetNetwork;

// A city's price level and properties.
class WorldCity
{
public:
    // Without streets it takes a fraction of the time, and properties aren't exactly at their addresses.
    WorldCity(const WorldAtlas &atlas, StreetNetwork *streets, const AtlasPlace &place, quint64 seed,
              qint64 firstPropertyId);
    Q_DISABLE_COPY(WorldCity)

    const AtlasPlace &place() const { return place_; }
    quint64 seed() const { return seed_; }
    const WorldStyle &style() const { return style_; }
    const QString &currency() const { return market_.currency; }
    // Converted to the city's currency and rounded like a list price.
    double priceTag(double euros) const;
    bool isCrowded() const { return place_.properties > 250; }
    bool isWarm() const { return std::abs(place_.latitude) < 42; }

    std::span<const WorldProperty> properties() const { return properties_; }
    std::span<const WorldProperty *const> byPopularity() const { return byPopularity_; }

private:
    WorldProperty makeProperty(quint64 seed) const;
    void moveToStreet(WorldProperty &property, StreetNetwork &streets) const;
    void assignNames();

    const AtlasPlace &place_;
    std::span<const AtlasPlace> districts_;
    quint64 seed_;
    const WorldStyle &style_;
    AtlasMarket market_;
    std::vector<WorldProperty> properties_;
    std::vector<const WorldProperty *> byPopularity_;
};
