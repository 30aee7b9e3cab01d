#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// What the rows of the recents hub have in common.

// "Check-in Mon 4 Jan 2027, 2 nights"
QString stayPeriodText(QDate checkin, int nights);
UITableViewCellAccessoryType recentsAccessoryType();
