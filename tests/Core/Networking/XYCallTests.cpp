/*
 * Checks how a batch of calls is answered: a refusal comes back through the delegate as the
 * method's name, a success as the parsed response. The recording delegate puts both in one list,
 * so a single size and index check covers order and number.
 */
#include "Core/Networking/XYCall.h"

#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <QJsonDocument>

namespace {

struct RecordingXYDelegate : Object, XYDelegate
{
    void callDidFinish(const QByteArray &data) override { callbacks += QJsonDocument::fromJson(data).toVariant(); }
    void methodDidFail(const QString &method, const Error &) override { callbacks += method; }
    QVariantList callbacks;
};

using XYCallTests = ServersUnderTest;

} // namespace

TEST_F(XYCallTests, AuthenticatesUserAndReportsEachCommandOnce)
{
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken = tokenFor(DemoAccount::Member); });
    const auto delegate = std::make_shared<RecordingXYDelegate>();
    XYCall call(delegate);
    injectFault({{"fault", "status"}, {"amount", 503}, {"calls", "v2/execute"}});
    call.callMethod("refused", {}, 2);
    ASSERT_TRUE(waitFor([&] { return !delegate->callbacks.isEmpty(); }));
    // Both calls are made before events are handled again, and one further callback is expected
    // for the two. Index 0 is therefore the refusal and index 1 the response that holds the
    // profile.
    call.callMethod("replaced", {}, 2);
    call.callMethod("mobile.getProfile", {}, 3);
    ASSERT_TRUE(waitFor([&] { return delegate->callbacks.size() == 2; }));

    EXPECT_EQ(delegate->callbacks[0], "refused");
    const QVariantMap outputs = delegate->callbacks[1].toMap().value("mythread").toMap();
    EXPECT_EQ(outputs[XYCall::tagForMethod("mobile.getProfile")].toMap().value("uid"), qint64(DemoAccount::Member));
}
