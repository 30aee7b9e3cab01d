#pragma once

#include "Core/Deals/RZContinent.h"

// The cities with deals, as sections and rows: those of each continent, or the ones that match a search term.
class RZDealsDestinationDataSource
{
public:
    explicit RZDealsDestinationDataSource(const RZJSONList<RZContinent> &continents) : continents_(continents) {}

    // Matches names and translated names, ignoring case and accents. An empty term ends the search.
    void filterhWithSearchTerm(const QString &term);
    const QString &searchTerm() const { return searchTerm_; }

    // Without results there is one row without a city.
    bool isNoResults() const { return isSearching() ? searchResults_.empty() : continents_.empty(); }
    int numberOfContinents() const { return isSearching() || isNoResults() ? 1 : int(continents_.size()); }
    int numberOfCitiesForSection(int section) const;
    // Null while searching.
    QString continentNameForSection(int section) const;
    std::shared_ptr<const RZContinentCity> cityAt(int section, int row) const;

private:
    bool isSearching() const { return !searchTerm_.isEmpty(); }
    const RZJSONList<RZContinentCity> &citiesInSection(int section) const;

    const RZJSONList<RZContinent> continents_;
    QString searchTerm_;
    RZJSONList<RZContinentCity> searchResults_;
};
