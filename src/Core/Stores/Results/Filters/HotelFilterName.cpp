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
    folded_ = folded(pattern).trimmed();
    change("namePattern", namePattern_, pattern);
}

bool HotelFilterName::hotelIsRelevant(const Hotel &hotel) const
{
    return folded(hotel.name).contains(folded_) || folded(hotel.translatedName).contains(folded_);
}
