#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QDateTime>

#include <functional>

// Asks the server whether the signed-in user can message properties, and changes that. Completes on the main thread.
class P2GExperimentNetworkingService
{
public:
    struct Status
    {
        bool isEnabled = false;
        bool wasEnabled = false;
    };
    static RequestHandle getP2GFeatureStatus(std::function<void(const Status &, const Error &)> completion);
    // The date tells the server that the feature was switched off then.
    static RequestHandle overrideP2GFeatureStatus(bool enabled, const QDateTime &disabledDate,
                                                  std::function<void(const Error &)> completion);

    static inline const QString errorDomain = QStringLiteral("P2GExperimentNetworkingServiceErrorDomain");
};
