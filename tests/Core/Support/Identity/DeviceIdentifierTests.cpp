/*
 * Checks that one device identifier is created, kept in the keychain, and passed on to the request
 * identity and the cookies. Providers that share a keychain must agree on it.
 */
#include "Core/Support/Identity/RZDeviceUniqueIdentifierProvider.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/URLLoading/CookieStorage.h"

#include <gtest/gtest.h>

#include <QRegularExpression>
#include <QTemporaryDir>

#include <thread>

TEST(DeviceIdentifierTests, PersistsIdentifier)
{
    const QTemporaryDir folder;
    const auto keychain = std::make_shared<Keychain>(folder.filePath("secrets"));
    const auto cookies = std::make_shared<CookieStorage>();
    // An empty stored value must count as no identifier, or it would be kept for good.
    ASSERT_FALSE(keychain->set("device_id", "device_id", "")); // as an interrupted start can leave it

    RZDeviceUniqueIdentifierProvider first(keychain, cookies);
    QString ofOtherThread;
    // Two threads ask for the first identifier at once; both must get the one that is stored.
    std::thread other([&] { ofOtherThread = first.uniqueIdentifier(); });
    const QString identifier = first.uniqueIdentifier();
    other.join();
    EXPECT_TRUE(QRegularExpression("^[0-9a-f]{32}$").match(identifier).hasMatch());
    EXPECT_EQ(ofOtherThread, identifier);
    // A new provider has no memory of the first, so its answer comes from the keychain.
    EXPECT_EQ(RZDeviceUniqueIdentifierProvider(keychain, cookies).uniqueIdentifier(), identifier);
    EXPECT_EQ(RequestIdentity::current().deviceID, identifier);

    QMap<QString, QString> sent;
    for (const QNetworkCookie &cookie : cookies->cookiesFor(QUrl("https://www.resvana.example/hotels")))
        sent[cookie.name()] = cookie.value();
    EXPECT_EQ(sent, (QMap<QString, QString>{{"did", identifier}, {"appid", "resvana.iPhone"}}));
}
