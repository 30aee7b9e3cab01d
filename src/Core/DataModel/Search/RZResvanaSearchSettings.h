#pragma once

// Whether the night that began yesterday can still be searched and reserved: shortly after midnight.
bool isResvanaAfterMidnightAvailable();
