#pragma once

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "servers/Servers/StandInServers.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QElapsedTimer>
#include <QTemporaryDir>

inline bool waitFor(const std::function<bool()> &condition, int milliseconds = 10000)
{
    QElapsedTimer waited;
    waited.start();
    while (!condition() && waited.elapsed() < milliseconds)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents | QEventLoop::AllEvents, 10);
    return condition();
}

// The stand-in servers, which the application takes for those of production.
class ServersUnderTest : public testing::Test
{
protected:
    ServersUnderTest()
    {
        EXPECT_EQ(servers().error(), "");
        servers().faults().clear();
    }

    static StandInServers &servers()
    {
        static const QTemporaryDir certificates;
        static StandInServers servers({1, certificates.path()});
        static const bool areKnown = [] {
            const QVariantMap description = servers.description();
            RZServerConfigurationManager::instance().setProduction(description);
            return TrustedAuthorities::add(description["certificateAuthority"].toString());
        }();
        EXPECT_TRUE(areKnown);
        return servers;
    }
    static void meet(const QVariantMap &fault) { EXPECT_EQ(servers().faults().set(fault), ""); }

    struct Answer
    {
        QVariant content;
        Error error;
    };
    static Answer send(const RZKRequisition &request)
    {
        std::optional<Answer> came;
        RZMobileBackendService::instance().send(request, DispatchQueue::main(),
                                                [&](const QVariant &content, const Error &error) {
                                                    EXPECT_FALSE(came);
                                                    came = {content, error};
                                                });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        return came.value_or(Answer());
    }
};
