#pragma once

#include "Platform/Documents/CalendarEvent.h"

class RZCompletedResvana;

// The notes contain the PIN.
CalendarEvent calendarEventForResvana(const RZCompletedResvana &resvana);
