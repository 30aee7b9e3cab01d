/*
 * Fills the disk under a running application and checks that it warns once in each run, keeps what
 * was stored before and stores again when there is room. Each remembered name is synchronised at
 * once, so every call tries to write.
 */
#include "Core/Account/AccountStorage.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Journeys/Stays/TripsJourney.h"
#include "Support/FullDisk.h"

class FullDiskTests : public TripsJourney
{
protected:
    static QVariant rememberedName() { return KeyValueStorage::defaultStorage().objectForKey("first_name"); }
    static void rememberName(const char *name)
    {
        KeyValueStorage::defaultStorage().storeObject(name, "first_name");
        KeyValueStorage::defaultStorage().synchronize();
    }

    const QString warning = "Your device may be full";
};

TEST_F(FullDiskTests, WarnsOnceAndKeepsWhatWasStored)
{
    launch();
    signInAndLoadStays("member@example.com");
    const size_t stays = store().resvanas().size();
    rememberName("Ada");
    restart();
    const auto token = AccountStorage().authToken();

    // The optional lets the test free the disk before its end, with reset().
    std::optional<FullDisk> full(std::in_place);
    rememberName("Grace");
    dismissAlert(warning);
    rememberName("Mary");
    driver.wait(1);
    EXPECT_FALSE(driver.sees(warning));
    restartOffline();
    dismissAlert(warning);
    // Grace and Mary came when the disk was full, so the last name stored is still Ada.
    EXPECT_EQ(rememberedName(), "Ada");
    driver.waitUntil([&] { return store().resvanas().size() == stays; });

    // Set while the disk is still full and not repeated afterwards, so the application itself has
    // to store it once there is room.
    rememberName("Grace");
    full.reset();
    restartOffline();
    EXPECT_EQ(rememberedName(), "Grace");
    EXPECT_EQ(AccountStorage().authToken(), token);
    driver.waitUntil([&] { return store().resvanas().size() == stays; });
}
