/*
 * Checks which calls are repeated after the server closes the connection instead of answering.
 * Calls to the two methods that only read are sent again and succeed, while those that cancel or
 * submit something fail after a single attempt, so that they can't take effect twice.
 */
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/URLLoading/TestServer.h"
#include "Platform/URLLoading/TrustedAuthorities.h"

TEST(ResendingTests, ResendsOnlyReadOnlyMethodsAfterDroppedConnection)
{
    bool dropsNext = false;
    TestServer server(
        [&](const Received &, QTcpSocket &connection) {
            // Reading the flag also resets it, so only one request is dropped and a repeated one
            // gets its answer.
            if (std::exchange(dropsNext, false))
                connection.disconnectFromHost();
            else
                connection.write(answer(200, "", "{}"));
        },
        "localhost");
    ASSERT_TRUE(TrustedAuthorities::add(TestCertificates::shared().authority()));
    RZServerConfigurationManager::instance().setProduction({{"xmlUrl", server.url("/json")}});
    const auto succeeds = [](const QString &method) {
        std::optional<bool> success;
        const auto call = RPCManager::call(
            method, {}, [&](const QVariant &) { success = true; }, [&](const Error &) { success = false; });
        EXPECT_TRUE(waitFor([&] { return success.has_value(); }));
        return success.value_or(false);
    };

    for (const auto &[method, isResent] : {std::pair{"resvanas.getPolicies", true},
                                           {"mobile.canModifyHotelReservation", true},
                                           {"mobile.cancelResvana", false},
                                           {"mobile.submitReview", false}}) {
        SCOPED_TRACE(method);
        // An undisturbed call has to succeed first. Its request is then cleared, so the count
        // below covers only the dropped call and its repetition.
        ASSERT_TRUE(succeeds(method));
        server.requests.clear();
        dropsNext = true;
        EXPECT_EQ(succeeds(method), isResent);
        EXPECT_EQ(server.requests.size(), isResent ? 2 : 1);
        // The methods that change something go out as GET too, so the HTTP method can't tell which
        // calls may be repeated.
        EXPECT_EQ(server.requests.front().method, "GET");
    }
}
