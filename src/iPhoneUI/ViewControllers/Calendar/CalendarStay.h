#pragma once

#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarDateCellSelectionStyle.h"

#include <QDate>

// The stay being selected in a calendar, and each day's resulting state. Unselected dates are invalid.
struct CalendarStay
{
    QDate firstDay; // first selectable day
    QDate lastCheckin;
    QDate checkin, checkout;
    bool choosesCheckin = true; // whether the next tap picks the check-in or the check-out

    bool isSelectable(QDate day) const;
    // True if this check-out is invalid only because the stay would be too long.
    bool isTooLong(QDate day) const;
    bool includes(QDate day) const { return day == checkin || (day > checkin && day <= checkout); }
    RZCalendarDateCellSelectionStyle styleOf(QDate day) const;
};
