/*
 * Connects the distance filter to the range section. The slider's side works in the user's unit
 * and the filter in kilometres, so range() and setRange() convert in opposite directions and must
 * be changed together.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/DistanceFilterSection.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/FilterTexts.h"
#include "Core/Stores/Results/HotelResults.h"

DistanceFilterSection::DistanceFilterSection(HotelResults &results)
    : RangeFilterSection(results, translatedStringForTag("filters_distance"),
                         translatedStringForTag("filters_distance_minimum"),
                         translatedStringForTag("filters_distance_maximum"))
{
}

std::optional<FilterScale> DistanceFilterSection::makeScale() const
{
    return distanceScale(results_);
}

FilterRange DistanceFilterSection::range() const
{
    // The conversion is a plain factor, so the value of one unit scales both ends.
    return results_.filters().distance.range().scaled(inUsersUnit(1));
}

void DistanceFilterSection::setRange(const FilterRange &range)
{
    // In miles the factor is about 1.609, so an upper end of 5 is stored as about 8.05 km.
    results_.filters().distance.setRange(range.scaled(inKilometres(1)));
}

QString DistanceFilterSection::textForValue(double value) const
{
    return distanceText(value);
}

QString DistanceFilterSection::textForRange(const FilterRange &range) const
{
    return distanceRangeText(range);
}
