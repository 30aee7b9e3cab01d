#pragma once

#include "Platform/Foundation/Error.h"

#include <QStringList>

#include <functional>

// The network state at the time a request failed.
struct RZNetworkProfile
{
    QString carrierName = {};
    QString carrierCountryCode = {};
    QString networkType = {};
    QStringList resolvedIPsForIphoneXML = {}; // of the production servers
    QStringList resolvedIPsForSecureIphoneXML = {};
    Error error = {};

    // The known fields, for the event log.
    QVariantMap skrellInfo() const;
};

class RZFaultyNetworkProfiler
{
public:
    // Collects the profile and runs the completion in the background. Call on the main thread.
    using Completion = std::function<void(const RZNetworkProfile &)>;
    static void startAnalyzingNetworkError(const Error &error, Completion completion);
    static QStringList resolveIPsForHost(const QString &host);
};
