#pragma once

#include <QtGlobal>

// IDs from the reference data.
inline constexpr qint64 vienna = -2960561, graz = 2778067, linz = 2772400, rome = -126693;
inline constexpr qint64 innereStadt = 144181904, viennaAirport = 1613, scotland = 52489026;
