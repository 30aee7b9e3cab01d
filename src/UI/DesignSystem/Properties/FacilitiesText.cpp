/*
 * Builds one styled text from a hotel's facility groups; the short overload only supplies default
 * styles and a single separating line break.
 */
#include "UI/DesignSystem/Properties/FacilitiesText.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString attributedFacilitiesString(const Hotel &hotel)
{
    return attributedFacilitiesString(hotel, {resvanaSubtitleMedium(), resvanaNavyBlueColor()},
                                      {resvanaBody(), resvanaNavyBlueColor()}, 1);
}

AttributedString attributedFacilitiesString(const Hotel &hotel, const TextAttributes &titleStyle,
                                            const TextAttributes &itemStyle, int numberOfSeparatingNewLines)
{
    AttributedString text;
    for (const FacilityGroup &group : facilityGroups(hotel)) {
        if (group.facilities.isEmpty())
            continue;
        // A group already ends with a line break, so one more leaves one blank line. Checking the
        // text keeps skipped groups from causing a gap at the top.
        if (!text.isEmpty())
            text.append(QString(numberOfSeparatingNewLines, u'\n'));
        text.append({group.type->string() + u'\n', titleStyle});
        text.append({group.facilities.join(u'\n') + u'\n', itemStyle});
    }
    return text;
}
