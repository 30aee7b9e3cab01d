#pragma once

// Asks once whether to save data, when the device is roaming and the user hasn't decided about roaming protection.
void offerRoamingProtection();
