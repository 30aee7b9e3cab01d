#pragma once

#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDateCellSelectionStyle.h"

#include <QDate>

// The stay that is being chosen in a calendar, and what that makes of each day. Days not chosen yet are invalid.
struct CalendarStay
{
    QDate firstDay; // that can be chosen
    QDate lastCheckin;
    QDate checkin, checkout;
    bool choosesCheckin = true; // with the next tap; or else the check-out

    bool isSelectable(QDate day) const;
    // Only the length of the stay speaks against this check-out.
    bool isTooLong(QDate day) const;
    bool includes(QDate day) const { return day == checkin || (day > checkin && day <= checkout); }
    RZCalendarDateCellSelectionStyle styleOf(QDate day) const;
};
