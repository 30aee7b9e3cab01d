#pragma once

#include <Qt>

// Depends on the device's region.
Qt::DayOfWeek firstWeekday();
