#pragma once

#include "Core/Tracking/RZStableExperiment.h"

// The experiment that highlights weekends, and its colours. Rechecked whenever a calendar opens.
RZStableExperiment &weekendHighlights();
