#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"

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
        EXPECT_FALSE(keychain.set("authentication", "auth_token", QByteArray("\0\xFF", 2)));
        EXPECT_FALSE(keychain.set("device", "device_id", "0123"));
    }
    EXPECT_EQ(QFile::permissions(file) & 0x0FF, 0);

    const Keychain keychain(file);
    Error error;
    EXPECT_EQ(keychain.value("authentication", "API_TOKEN"), "second");
    EXPECT_EQ(keychain.value("authentication", "auth_token"), QByteArray("\0\xFF", 2));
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
