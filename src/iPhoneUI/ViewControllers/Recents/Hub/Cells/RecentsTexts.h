#pragma once

#include "Core/Localization/DisplayFormat.h"
#include "Platform/Scrolling/UITableViewCell.h"

// What the rows of the recents hub have in common.

// For a day or a moment.
QString weekdayDateText(const auto &date)
{
    return inDisplayFormat(date, DisplayFormat::EEEdMMMy, dateStyleWeekdayDate);
}
// "Check-in Mon 4 Jan 2027, 2 nights"
QString stayPeriodText(QDate checkin, int nights);
UITableViewCellAccessoryType recentsAccessoryType();
