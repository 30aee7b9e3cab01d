/*
 * Fixes the zone and the clock before each test, at 10:00 in Berlin, so expected dates don't
 * depend on the real day.
 */
#pragma once

#include "Platform/Foundation/Calendar.h"
#include "UI/ScreensUnderTest.h"

// It is Tuesday, 15 December 2026, in Berlin.
class CalendarUnderTest : public ScreensUnderTest
{
protected:
    CalendarUnderTest()
    {
        Calendar::setZone(QTimeZone("Europe/Berlin"));
        Calendar::setNow(QDateTime({2026, 12, 15}, {9, 0}, Qt::UTC));
    }
};
