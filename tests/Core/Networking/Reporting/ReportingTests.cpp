/*
 * Exercises the uploads and downloads used for reporting against the simulated backend: experiment
 * variants, usage reports, events and copy overrides. The fixture's helpers start a call, wait for
 * its callback and return a plain value, so the tests read as synchronous code.
 */
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/Reporting/EventUpload.h"
#include "Core/Networking/Reporting/RemoteCopySource.h"
#include "Core/Networking/Reporting/RemoteExperimentServer.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"

class ReportingTests : public ServersUnderTest
{
protected:
    struct Experiments
    {
        QVariantMap variants;
        Error error;
    };
    // Starts a new fetch each time. If no answer comes, the test fails and empty results are
    // returned.
    Experiments fetched()
    {
        std::optional<Experiments> came;
        server.fetchExperiments([&](const QVariantMap &variants, const Error &error) { came = {variants, error}; });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        return came.value_or(Experiments());
    }
    bool acceptsReport()
    {
        // Accepted means that the callback received no error.
        return !errorOf([&](auto done) { server.report({{"track_stages", QVariantMap{{"a_test", 1}}}}, done); });
    }
    bool acceptsEvents()
    {
        std::optional<bool> came;
        uploadEvents({{"message", QVariantList{"app_start"}}}, [&](bool isTaken) { came = isTaken; });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        return came.value_or(false);
    }

    RemoteExperimentServer server;
};

TEST_F(ReportingTests, FetchesVariants)
{
    servers().world().experiments["a_test"] = 1;
    EXPECT_EQ(fetched().variants["a_test"].toMap()["variant"].toInt(), 1);
    EXPECT_FALSE(fetched().error);
    // The fault is limited to this one method, so other calls go on working.
    injectFault({{"fault", "html"}, {"calls", "mobile.getExperiments"}});
    EXPECT_TRUE(fetched().error);
}

TEST_F(ReportingTests, KeepsReportWhenUploadFails)
{
    EXPECT_TRUE(acceptsReport());
    EXPECT_TRUE(acceptsEvents());
    // The pattern covers both uploads, and each must tell its caller that nothing was taken, so
    // that the data can be kept.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.*"}});
    EXPECT_FALSE(acceptsReport());
    EXPECT_FALSE(acceptsEvents());
}

TEST_F(ReportingTests, AddsTokenOnlyToCurrentAccountEvents)
{
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken = "signed-in"; });
    const QVariantMap searched{{"destination", "Lisbon"}};
    // An event of the current account has its fingerprint replaced by the token. One of another
    // account loses the fingerprint and gets no token, and one without an account stays unchanged.
    QVariantMap ours = searched, others = searched, sent = searched;
    ours["account"] = accountFingerprint("signed-in");
    others["account"] = accountFingerprint("other-account");
    sent["auth_token"] = "signed-in";
    EXPECT_EQ(eventsWithToken({ours, others, searched}), QVariantList({sent, searched, searched}));
}

TEST_F(ReportingTests, FetchesAndStoresCopyOverridesByLanguage)
{
    RemoteCopySource source;
    QVariantMap texts;
    source.requestOverrides("de", [&](const QVariantMap &response) { texts = response; });
    // Waits for a key of the answer, since an empty map is also the initial value.
    EXPECT_TRUE(waitFor([&] { return texts.contains("last_change"); }));
    source.saveOverrides({{"de", QVariantMap{{"last_change", 5}}}});
    // A new source has no state of its own, so the value must come from storage.
    EXPECT_EQ(RemoteCopySource().savedOverrides()["de"].toMap()["last_change"].toInt(), 5);
}
