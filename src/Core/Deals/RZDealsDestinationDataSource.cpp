/*
 * Answers a list's questions about sections and rows, either from the continents or from
 * searchResults_, which is rebuilt for each new term.
 */
#include "Core/Deals/RZDealsDestinationDataSource.h"

#include "FoundationExtensions/StringUtilities.h"

void RZDealsDestinationDataSource::filterhWithSearchTerm(const QString &term)
{
    searchTerm_ = term;
    searchResults_.clear();
    if (!isSearching())
        return;
    const QString wanted = folded(term);
    for (const auto &continent : continents_) {
        std::ranges::copy_if(continent->cities, std::back_inserter(searchResults_), [&](const auto &city) {
            // Matches anywhere in a name: "york" finds "New York".
            return folded(city->name).contains(wanted) || folded(city->name_trans).contains(wanted);
        });
    }
}

const RZJSONList<RZContinentCity> &RZDealsDestinationDataSource::citiesInSection(int section) const
{
    // A search has a single section, so the section number plays no part in it.
    return isSearching() ? searchResults_ : continents_.at(section)->cities;
}

int RZDealsDestinationDataSource::numberOfCitiesForSection(int section) const
{
    // Checked first, because without continents there would be no section to look up.
    return isNoResults() ? 1 : int(citiesInSection(section).size());
}

QString RZDealsDestinationDataSource::continentNameForSection(int section) const
{
    return isSearching() || isNoResults() ? QString() : continents_.at(section)->continent_name_trans;
}

std::shared_ptr<const RZContinentCity> RZDealsDestinationDataSource::cityAt(int section, int row) const
{
    return isNoResults() ? nullptr : citiesInSection(section).at(row);
}
