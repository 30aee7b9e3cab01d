#pragma once

#include "Core/Networking/RoamingProtection.h"

// "On", or "Automatic (off)" with the current state.
QString roamingProtectionStatusTitle(RoamingProtection::Status status);
