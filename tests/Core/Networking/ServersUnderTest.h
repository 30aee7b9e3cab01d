#pragma once

#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/URLLoading/TestServer.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Servers/StandInServers.h"

#include <QJsonDocument>

// Fixture that installs the stand-in servers as the production configuration.
class ServersUnderTest : public virtual testing::Test
{
protected:
    ServersUnderTest()
    {
        EXPECT_EQ(servers().error(), "");
        RZServerConfigurationManager::instance().setProduction(servers().description());
    }
    // All tests of a program share the servers, which take long to start.
    ~ServersUnderTest() override
    {
        servers().faults().clear();
        servers().world().resetState();
        servers().world().experiments.clear();
    }

    static StandInServers &servers()
    {
        // The order of these statics matters. They are destroyed in reverse, so the directory
        // outlives the servers that use it, and the authority can be added only once the servers
        // can describe it.
        static const QTemporaryDir certificates;
        static StandInServers servers({.certificates = certificates.path()});
        static const bool areTrusted =
            TrustedAuthorities::add(servers.description()["certificateAuthority"].toString());
        EXPECT_TRUE(areTrusted);
        return servers;
    }
    // The servers answer with a text that is empty when they accept the fault.
    static void injectFault(const QVariantMap &fault) { EXPECT_EQ(servers().faults().set(fault), ""); }
    static void respondWith(const QString &method, const QByteArray &json)
    {
        // The JSON is parsed first, so malformed text would arrive as a null body and not as
        // written.
        injectFault({{"fault", "body"}, {"calls", method}, {"body", QJsonDocument::fromJson(json).toVariant()}});
    }
    static QVariantMap control(const QString &name, const QVariantMap &arguments = {})
    {
        const QVariantMap result = servers().runControl(name, arguments).toMap();
        // A result with a "code" is an error, and its message is shown when the check fails.
        EXPECT_FALSE(result.contains("code")) << qPrintable(result["message"].toString());
        return result;
    }
    // Opens a session on the server, without signing the application in.
    static QString tokenFor(qint64 accountID) { return Accounts(servers().world()).openSession(accountID); }

    struct Response
    {
        QVariant content;
        Error error;
    };
    static Response send(const RZKRequisition &request)
    {
        return responseOf([&](auto done) { return backend().send(request, DispatchQueue::main(), done); });
    }
    static Response sendByOlderClient(const RZKXMLRequestConfig &request)
    {
        return responseOf([&](auto done) { return RPCManager::sendRequest(request, done); });
    }

private:
    template <class Call>
    static Response responseOf(Call call)
    {
        // Being optional, it tells a completion with empty content from none at all, and a second
        // completion from the first.
        std::optional<Response> came;
        // Holding on to what the call returns keeps it alive until the wait is over.
        const auto handle = call([&](const QVariant &content, const Error &error) {
            EXPECT_FALSE(came) << "completed twice";
            came = {content, error};
        });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        // If nothing came in time, the check above has already failed the test, and the caller
        // gets a response with neither content nor error.
        return came.value_or(Response());
    }
};
