/*
 * Supplies the wording and the arrow that the rows share.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentsTexts.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"

QString stayPeriodText(QDate checkin, int nights)
{
    // Non-breaking spaces keep "2 nights" together when the label wraps.
    const QString period = nightsText(nights).replace(u' ', QChar::Nbsp);
    return translatedStringForTag("recents_checkin", weekdayDateText(checkin), period);
}

UITableViewCellAccessoryType recentsAccessoryType()
{
    using enum UITableViewCellAccessoryType;
    // Right-to-left languages get no arrow.
    return RZSettings::shared()->isRTL() ? None : DisclosureIndicator;
}
