#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RecentsTexts.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"

QString stayPeriodText(QDate checkin, int nights)
{
    return translatedStringForTag("recents_checkin", weekdayDateText(checkin), nightsText(nights));
}

UITableViewCellAccessoryType recentsAccessoryType()
{
    using enum UITableViewCellAccessoryType;
    return RZSettings::shared()->isRTL() ? None : DisclosureIndicator;
}
