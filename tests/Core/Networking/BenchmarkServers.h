/*
 * Runs benchmarks against local servers and waits for results by processing events on the thread
 * that the servers share.
 */
#pragma once

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "servers/Servers/StandInServers.h"

#include <QCoreApplication>
#include <QTemporaryDir>

// Installs the stand-in servers as the production configuration. They run on the benchmark's thread.
inline StandInServers &benchmarkServers()
{
    // Declared before the servers, which use its path: static locals are destroyed in reverse
    // order, so the folder outlives them.
    static const QTemporaryDir certificates;
    static StandInServers servers({.certificates = certificates.path()});
    TrustedAuthorities::add(servers.description()["certificateAuthority"].toString());
    RZServerConfigurationManager::instance().setProduction(servers.description());
    return servers;
}

inline void processEventsUntil(const auto &condition)
{
    while (!condition())
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
}
