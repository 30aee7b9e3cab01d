#pragma once

#include "Platform/Foundation/Error.h"

#include <QStringList>

#include <functional>

// What the network looked like when a request failed.
struct RZNetworkProfile
{
    QString carrierName = {};
    QString carrierCountryCode = {};
    QString networkType = {};
    QStringList resolvedIPsForIphoneXML = {}; // of the servers of production
    QStringList resolvedIPsForSecureIphoneXML = {};
    Error error = {};

    // For the event log: what is known.
    QVariantMap skrellInfo() const;
};

class RZFaultyNetworkProfiler
{
public:
    // Looks into it in the background, where the completion runs, too. Main thread.
    using Completion = std::function<void(const RZNetworkProfile &)>;
    static void startAnalyzingNetworkError(const Error &error, Completion completion);
    static QStringList resolveIPsForHost(const QString &host);
};
