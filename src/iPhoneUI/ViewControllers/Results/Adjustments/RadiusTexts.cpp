/*
 * Builds the radius texts from a distance rounded to a whole number. The unit word is chosen from
 * the rounded value, so that number and word agree: 1.4 miles reads as 1 with "mile", 1.5 as 2
 * with "miles". The kilometre texts are given no unit word.
 */
#include "iPhoneUI/ViewControllers/Results/Adjustments/RadiusTexts.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/Strings/ResultsStrings.h"

QString distanceUnitWord(int distance)
{
    if (!RZSettings::shared()->useMiles())
        return translatedStringForTag("km");
    return distance == 1 ? translatedStringForTag("mile") : translatedStringForTag("miles");
}

QString extendRadiusText(double distance, const QString &place)
{
    const int whole = qRound(distance);
    return RZSettings::shared()->useMiles() ? localizedExtendRadiusMiles(whole, distanceUnitWord(whole), place)
                                            : localizedExtendRadiusNew(whole, place);
}

QString searchingWithinText(double distance, const QString &place)
{
    const int whole = qRound(distance);
    return RZSettings::shared()->useMiles() ? localizedSearchingWithinMiles(whole, distanceUnitWord(whole), place)
                                            : localizedSearchingWithin(whole, place);
}
