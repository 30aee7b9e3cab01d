#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/FakeSecretService.h"
#include "Platform/Storage/Keychain.h"

class LockedKeyringTests : public TripsJourney
{
protected:
    void launchWithKeyring()
    {
        SecretService::temporary() = keyring;
        launch();
    }
    void answer(const char *button)
    {
        driver.waitFor("Your keyring is locked");
        driver.settle();
        driver.saveScreenshot("keyring " + QString(button));
        driver.tap(::button(button));
    }

    const std::shared_ptr<FakeSecretService> keyring = std::make_shared<FakeSecretService>();
};

TEST_F(LockedKeyringTests, WarnsAndStoresReservationOnceUnlocked)
{
    keyring->isLocked = true;
    launchWithKeyring();
    const QString number = numberToImport();
    const QString pin = control("listReservations")[number].toMap()["pincode"].toString();
    store().addResvana(number, pin);
    answer("Try again");
    answer("Not now");
    EXPECT_EQ(keyring->questions, 2);

    EXPECT_FALSE(resvana->mayQuit());
    keyring->answer = FakeSecretService::Answer::Unlock;
    bool isUnlocked = false;
    const Subscription answers = NotificationCenter::observe(
        KeychainAnsweredNotification, [&](const Notification &) { isUnlocked = !keyring->isLocked; });
    answer("Try again");
    driver.waitUntil([&] { return isUnlocked; });
    EXPECT_TRUE(resvana->mayQuit());

    quit();
    goOffline();
    launchWithKeyring();
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
}

TEST_F(LockedKeyringTests, KeepsReservationsWhenKeyringIsMissingOnce)
{
    launchWithKeyring();
    const QString number = numberToImport();
    store().addResvana(number, control("listReservations")[number].toMap()["pincode"].toString());
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
    goOffline();
    for (const bool isInstalled : {false, true}) {
        quit();
        keyring->isInstalled = isInstalled;
        launchWithKeyring();
        driver.settle();
    }
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
}
