/*
 * Compares folded forms of the pattern and the hotel names, and caches those of the names.
 */
#include "Core/Stores/Results/Filters/HotelFilterName.h"

#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Fields.h"

const Fields &HotelFilterName::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        property("namePattern", &HotelFilterName::namePattern, &HotelFilterName::setNamePattern),
        derived("isFiltering", &HotelFilterName::isFiltering, {"namePattern"}),
    });
    return table;
}

void HotelFilterName::setNamePattern(const QString &pattern)
{
    // Folded before the change is announced, as isFiltering depends on it.
    folded_ = folded(pattern);
    if (folded_.isEmpty())
        foldedNames_.clear();
    change("namePattern", namePattern_, pattern);
}

bool HotelFilterName::hotelIsRelevant(const Hotel &hotel) const
{
    // Either name is enough for a match.
    return matches(hotel.name) || matches(hotel.translatedName);
}

bool HotelFilterName::matches(const QString &name) const
{
    auto known = foldedNames_.find(name);
    if (known == foldedNames_.end())
        known = foldedNames_.insert(name, folded(name));
    return known->contains(folded_);
}
