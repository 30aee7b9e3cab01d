#pragma once

#include <QDate>

// "December 2026"
QString calendarMonthTitle(QDate month);
// "26 Dec - 28 Dec (2 nights)"
QString calendarStayText(QDate checkin, QDate checkout);
