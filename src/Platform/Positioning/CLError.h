#pragma once

// Why the device can't be found, or a place can't.
inline constexpr const char *kCLErrorDomain = "kCLErrorDomain";

enum CLErrorCode {
    kCLErrorLocationUnknown = 0, // for now; it is looked for on
    kCLErrorDenied = 1,
    kCLErrorNetwork = 2,
    kCLErrorGeocodeFoundNoResult = 8,
};
