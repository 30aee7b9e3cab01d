#pragma once

// Location and geocoding errors.
inline constexpr const char *kCLErrorDomain = "kCLErrorDomain";

enum CLErrorCode {
    kCLErrorLocationUnknown = 0, // temporary; the manager keeps trying
    kCLErrorDenied = 1,
    kCLErrorNetwork = 2,
    kCLErrorGeocodeFoundNoResult = 8,
};
