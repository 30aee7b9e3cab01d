#pragma once

#include "Platform/Foundation/Error.h"

// Failures that have no cause in the network or the server. They carry no message.
inline const QString ResvanaCloudErrorDomain = QStringLiteral("ResvanaCloudError");
enum ResvanaCloudErrorCode { ResvanaNotFound = 1, ResvanaCloudSignedOut, ResvanaChangeRefused };

inline Error resvanaCloudError(ResvanaCloudErrorCode code)
{
    return {ResvanaCloudErrorDomain, code};
}
