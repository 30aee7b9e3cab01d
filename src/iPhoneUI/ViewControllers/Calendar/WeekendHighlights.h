#pragma once

#include "Core/Tracking/RZStableExperiment.h"

// Whether weekends stand out in calendars, and the colours that go with it. Checked again for each calendar that opens.
RZStableExperiment &weekendHighlights();
