/*
 * Runs the application with a pretended keyring that can be locked, be missing or answer as a test
 * wishes, and checks what the user is told and that reservations survive. The fixture keeps the
 * keyring and hands the same one to each launch, so its state outlasts the application.
 */
#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/FakeSecretService.h"
#include "Platform/Storage/Keychain.h"

class LockedKeyringTests : public TripsJourney
{
protected:
    void launchWithKeyring()
    {
        // Has to be in place before the launch, so that the application finds this keyring from
        // its start.
        SecretService::temporary() = keyring;
        launch();
    }
    void answer(const char *button)
    {
        // The condition also acts: it is tried again and again, and on the way closes an alert
        // that may cover the awaited one. The parameter hides the function button(), which is
        // therefore called with ::.
        driver.waitUntil([this] {
            if (driver.sees("No internet connection")) // can lie above the alert
                driver.tap(::button("OK"));
            return driver.sees("Your keyring is locked");
        });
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
    driver.wait(1);
    EXPECT_FALSE(driver.sees("Your keyring is locked")) << "nothing is stored yet";
    const QString number = numberToImport();
    const QString pin = control("listReservations")[number].toMap()["pincode"].toString();
    store().addResvana(number, pin);
    answer("Try again");
    answer("Not now");
    // One question came from storing the reservation and one from trying again. Not now asks
    // nothing more.
    EXPECT_EQ(keyring->questions, 2);

    // The reservation isn't stored yet, so the application may not quit until the keyring is
    // unlocked.
    EXPECT_FALSE(resvana->mayQuit());
    keyring->answer = FakeSecretService::Answer::Unlock;
    bool isUnlocked = false;
    // Observed before the tap, so that the notification can't be missed. Whether the keyring is
    // open is read at the moment of the notification.
    const Subscription answers = NotificationCenter::observe(
        KeychainAnsweredNotification, [&](const Notification &) { isUnlocked = !keyring->isLocked; });
    answer("Try again");
    driver.waitUntil([&] { return isUnlocked; });
    EXPECT_TRUE(resvana->mayQuit());

    quit();
    // Without a connection, the reservation can only come back from what the device has stored.
    goOffline();
    launchWithKeyring();
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
}

TEST_F(LockedKeyringTests, ExplainsMissingDataUntilKeyringIsUnlocked)
{
    using enum FakeSecretService::Answer;
    launchWithKeyring();
    signInAndLoadStays();
    quit();
    goOffline();
    keyring->isLocked = true;
    // The question stays without an answer, and so there is nothing to warn of yet.
    keyring->answer = None;
    launchWithKeyring();
    driver.wait(1);
    EXPECT_FALSE(driver.sees("Your keyring is locked")) << "the desktop is still asking";

    // The answer returns to None when the refusal has been given. Waiting for that makes sure that
    // each refusal meets a question of its own before the test goes on.
    const auto refuseOnce = [this] {
        keyring->answer = RefuseOnce;
        driver.waitUntil([this] { return keyring->answer == None; });
    };
    application->setState(UIApplicationState::Inactive);
    refuseOnce();
    driver.waitFor("Nothing is lost");
    // Unlike the new reservation in the first test, nothing here keeps the application from
    // quitting.
    EXPECT_TRUE(resvana->mayQuit());
    application->setState(UIApplicationState::Active);
    answer("Try again");
    refuseOnce();
    // The answer is None again at this point, so the question stays open until the next line
    // unlocks the keyring.
    answer("Try again");
    keyring->answer = Unlock;
    driver.waitUntil([] { return account().isAuthenticated() && !store().resvanas().empty(); });
}

TEST_F(LockedKeyringTests, KeepsReservationsWhenKeyringIsMissingOnce)
{
    launchWithKeyring();
    const QString number = numberToImport();
    store().addResvana(number, control("listReservations")[number].toMap()["pincode"].toString());
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
    goOffline();
    // The first launch finds no keyring and the second finds it again. The first must leave the
    // stored reservation alone, or the second couldn't show it without a connection.
    for (const bool isInstalled : {false, true}) {
        quit();
        keyring->isInstalled = isInstalled;
        launchWithKeyring();
        driver.settle();
    }
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
}
