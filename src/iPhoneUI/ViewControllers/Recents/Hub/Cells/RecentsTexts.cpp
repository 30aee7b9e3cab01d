#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentsTexts.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"

QString stayPeriodText(QDate checkin, int nights)
{
    return translatedStringForTag("recents_checkin", weekdayDateText(checkin), nights, nightsWord(nights));
}

QString nightsWord(int nights)
{
    return translatedStringForTag(nights == 1 ? "night"_tag : "nights"_tag);
}

UITableViewCellAccessoryType recentsAccessoryType()
{
    using enum UITableViewCellAccessoryType;
    return RZSettings::shared()->isRTL() ? None : DisclosureIndicator;
}
