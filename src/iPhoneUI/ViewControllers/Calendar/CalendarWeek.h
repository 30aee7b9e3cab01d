#pragma once

#include <QDate>

// Weeks as they are usual where the application's language is spoken.
Qt::DayOfWeek firstWeekday();
bool isWeekend(QDate day);
