#pragma once

#include <QDate>

// Week conventions of the application's locale.
Qt::DayOfWeek firstWeekday();
bool isWeekend(QDate day);
