/*
 * Runs Keychain on a plain file and on a FakeSecretService whose flags are changed between calls.
 * Changes return an Error that is false on success; value() returns std::nullopt for an absent or
 * unreadable secret, and the Error tells the two apart. A new Keychain on the same file and
 * service plays the next run of the application, with nothing in memory. Tests about questions
 * count KeychainAnsweredNotification and the fake's questions.
 */
#include "Platform/Storage/Keychain.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/FakeSecretService.h"
#include "Platform/Storage/PropertyList.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QTemporaryDir>

TEST(KeychainTests, PersistsSecretsInOwnerOnlyFile)
{
    const QTemporaryDir folder;
    const QString file = folder.filePath("Keychain.plist");
    {
        const Keychain keychain(file);
        EXPECT_FALSE(keychain.set("authentication", "API_TOKEN", "first"));
        EXPECT_FALSE(keychain.set("authentication", "API_TOKEN", "second"));
        // The explicit length keeps the leading zero byte, and 0xFF is not valid UTF-8, so the
        // secret must be stored as bytes and not as text.
        EXPECT_FALSE(keychain.set("authentication", "auth_token", QByteArray("\0\xFF", 2)));
        EXPECT_FALSE(keychain.set("device", "device_id", "0123"));
    }
    EXPECT_EQ(QFile::permissions(file) & 0x0FF, 0);

    const Keychain keychain(file);
    Error error;
    EXPECT_EQ(keychain.value("authentication", "API_TOKEN"), "second");
    EXPECT_EQ(keychain.value("authentication", "auth_token"), QByteArray("\0\xFF", 2));
    // device_id exists only under "device". An absent secret is no error, and removing an unknown
    // one below succeeds too.
    EXPECT_EQ(keychain.value("authentication", "device_id", &error), std::nullopt);
    EXPECT_FALSE(error);
    EXPECT_FALSE(keychain.remove("authentication", "API_TOKEN"));
    EXPECT_FALSE(keychain.remove("authentication", "unknown"));
    EXPECT_EQ(keychain.value("authentication", "API_TOKEN"), std::nullopt);
    EXPECT_FALSE(keychain.removeAll("authentication"));
    EXPECT_EQ(keychain.value("authentication", "auth_token"), std::nullopt);
    EXPECT_EQ(keychain.value("device", "device_id"), "0123");
}

TEST(KeychainTests, AFailedChangeIsReported)
{
    const QTemporaryDir folder;
    EXPECT_TRUE(Keychain(folder.filePath("missing/Keychain.plist")).set("device", "device_id", "0123"));
}

namespace {

class KeychainServiceTests : public testing::Test
{
protected:
    // The folder comes before the file, which takes its path from it during initialisation. The
    // service is shared, so its entry outlives the Keychains of a test.
    const QTemporaryDir folder;
    const QString file = folder.filePath("Keychain.plist");
    const std::shared_ptr<FakeSecretService> service = std::make_shared<FakeSecretService>();
};

} // namespace

TEST_F(KeychainServiceTests, ReturnsErrorsWhileServiceIsLocked)
{
    ASSERT_FALSE(Keychain(file, service).set("device", "id", "real"));
    service->isLocked = true;
    const Keychain keychain(file, service);
    Error error;
    EXPECT_EQ(keychain.value("device", "id", &error), std::nullopt);
    EXPECT_TRUE(error.is(Keychain::errorDomain, Keychain::Refused));
    EXPECT_TRUE(keychain.set("device", "id", "new"));
    EXPECT_TRUE(keychain.remove("device", "id"));
    // The file is for times without a service; a refused change must not end up there.
    EXPECT_FALSE(QFile::exists(file));

    service->isLocked = false;
    // Once the service is unlocked, the same Keychain reads from it without askAgain(). Neither
    // the refused "new" nor the refused removal has left a trace.
    EXPECT_EQ(keychain.value("device", "id"), "real");
}

TEST_F(KeychainServiceTests, KeepsSecretWhenRemovalIsRefused)
{
    const Keychain keychain(file, service);
    ASSERT_FALSE(keychain.set("account", "token", "secret"));
    service->isLocked = true;
    EXPECT_TRUE(keychain.remove("account", "token"));
    // The second removal must fail as well. Had the first one dropped the secret from memory, this
    // could pass as the removal of an unknown secret.
    EXPECT_TRUE(keychain.remove("account", "token"));
    EXPECT_EQ(keychain.value("account", "token"), "secret");
    EXPECT_FALSE(QFile::exists(file));
}

TEST_F(KeychainServiceTests, UsesFileUntilServiceHasItsSecrets)
{
    // The service now holds "older", and the file gets the later "secret" while the service is
    // away. The value in the file must win when the service returns.
    ASSERT_FALSE(Keychain(file, service).set("account", "token", "older"));
    service->isInstalled = false;
    ASSERT_FALSE(Keychain(file, service).set("account", "token", "secret"));
    EXPECT_TRUE(QFile::exists(file));

    service->isInstalled = true;
    service->isReadOnly = true;
    // The service can be read but not written, so the secret cannot move there and must still be
    // found in the file.
    EXPECT_EQ(Keychain(file, service).value("account", "token"), "secret");
    service->isReadOnly = false;
    // Now the secret can move to the service. The file goes away after that, and the last read has
    // only the service to rely on.
    EXPECT_EQ(Keychain(file, service).value("account", "token"), "secret");
    EXPECT_FALSE(QFile::exists(file));
    EXPECT_EQ(Keychain(file, service).value("account", "token"), "secret");
}

TEST_F(KeychainServiceTests, KeepsEachKeyWhenServiceReturns)
{
    Error error;
    ASSERT_FALSE(Keychain(file, service).addKey("first"));
    service->isInstalled = false;
    EXPECT_EQ(Keychain(file, service).keys(&error), QByteArrayList());
    ASSERT_FALSE(Keychain(file, service).addKey("second"));
    EXPECT_EQ(Keychain(file, service).keys(&error), QByteArrayList{"second"});
    service->isInstalled = true;
    // The first run joins the service's key with the one from the file. The second must find the
    // same two keys in the same order, without duplicates.
    for (int run = 0; run < 2; ++run)
        EXPECT_EQ(Keychain(file, service).keys(&error), (QByteArrayList{"first", "second"}));
    EXPECT_FALSE(error);
}

TEST_F(KeychainServiceTests, AsksOnceUntilToldToAskAgain)
{
    int answers = 0;
    const Subscription answered =
        NotificationCenter::observe(KeychainAnsweredNotification, [&](const auto &) { ++answers; });
    service->isLocked = true;
    const Keychain keychain(file, service);
    // The first refusal is remembered: three failed changes cost the user one question.
    for (int i = 0; i < 3; ++i)
        EXPECT_TRUE(keychain.set("account", "token", "secret").is(Keychain::errorDomain, Keychain::Refused));
    EXPECT_EQ(service->questions, 1);

    keychain.askAgain();
    // A refusal is an answer too, so the notification comes although the secret still cannot be
    // stored.
    EXPECT_TRUE(waitFor([&] { return answers == 1; }));
    EXPECT_EQ(service->questions, 2);
    EXPECT_TRUE(keychain.set("account", "token", "secret"));

    service->answer = FakeSecretService::Answer::Unlock;
    keychain.askAgain();
    EXPECT_TRUE(waitFor([&] { return answers == 2; }));
    EXPECT_EQ(keychain.set("account", "token", "secret"), Error());
}

TEST_F(KeychainServiceTests, DoesNotReportEarlierAnswerWhenAskingAgain)
{
    int answers = 0;
    const Subscription answered =
        NotificationCenter::observe(KeychainAnsweredNotification, [&](const auto &) { ++answers; });
    service->isLocked = true;
    service->answer = FakeSecretService::Answer::None;
    const Keychain keychain(file, service);
    // Creating the Keychain is enough to ask the first question, which stays open because the
    // answer is None.
    ASSERT_TRUE(waitFor([&] { return service->questions == 1; }));
    keychain.askAgain();
    // This answers the first question and leaves the second one open. The refusal belongs to a
    // question asked before askAgain(), so it must not be announced.
    service->answer = FakeSecretService::Answer::RefuseOnce;
    ASSERT_TRUE(waitFor([&] { return service->questions == 2; }));
    processEventsFor(10);
    EXPECT_EQ(answers, 0);
    service->answer = FakeSecretService::Answer::Refuse;
    EXPECT_TRUE(waitFor([&] { return answers == 1; }));
}

// The notification makes callers repeat what has failed, so it must not follow from such a failure.
TEST_F(KeychainServiceTests, ReadingFromMemoryIsNoAnswerOfTheService)
{
    int answers = 0;
    const Subscription answered =
        NotificationCenter::observe(KeychainAnsweredNotification, [&](const auto &) { ++answers; });
    const Keychain keychain(file, service);
    ASSERT_FALSE(keychain.set("device", "id", "0123"));
    service->isLocked = true;
    EXPECT_TRUE(keychain.set("account", "token", "secret"));
    EXPECT_EQ(keychain.value("device", "id"), "0123");
    // Storing the value that is already there succeeds even while the service is locked.
    EXPECT_FALSE(keychain.set("device", "id", "0123"));
    processEventsFor(10);
    EXPECT_EQ(answers, 0);

    service->isLocked = false;
    EXPECT_FALSE(keychain.set("account", "token", "secret"));
    // A change that reaches the service after an earlier refusal does count as an answer, although
    // no question was needed.
    EXPECT_TRUE(waitFor([&] { return answers == 1; }));
}

TEST_F(KeychainServiceTests, CarriesOutChangeWhenUserUnlocksLate)
{
    bool isAnswered = false;
    const Subscription answered =
        NotificationCenter::observe(KeychainAnsweredNotification, [&](const auto &) { isAnswered = true; });
    service->isLocked = true;
    service->answer = FakeSecretService::Answer::None;
    const Keychain keychain(file, service);
    // The call gives up waiting, but the change stays pending and the question stays open. A
    // timeout is no answer, so there is no notification yet.
    EXPECT_TRUE(keychain.set("account", "token", "secret").is(Keychain::errorDomain, Keychain::TimedOut));
    processEventsFor(10);
    EXPECT_FALSE(isAnswered);
    service->answer = FakeSecretService::Answer::Unlock;
    EXPECT_TRUE(waitFor([&] { return isAnswered; }));
    EXPECT_EQ(keychain.value("account", "token"), "secret");
    // The late answer to the same question completes the change; the caller neither repeats it nor
    // asks again.
    EXPECT_EQ(service->questions, 1);
}
