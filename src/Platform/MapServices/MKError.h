/*
 * Defines the error domain and codes that map service requests report.
 */
#pragma once

#include <QString>

inline const QString MKErrorDomain = QStringLiteral("MKErrorDomain");

enum MKErrorCode {
    MKErrorUnknown = 1,
    MKErrorServerFailure = 2, // also without a connection
    MKErrorDirectionsNotFound = 5,
};
