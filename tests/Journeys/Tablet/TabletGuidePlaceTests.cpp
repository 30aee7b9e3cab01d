/*
 * Runs the shared journey through guide places on a tablet, once without a connection and once
 * with two users taking turns on one device. Saved places must follow the account.
 */
#include "Journeys/Guides/GuidePlaceJourney.h"
#include "Journeys/Tablet/TabletJourney.h"

using TabletGuidePlaceTests = GuidePlaceJourney<TabletJourney>;

TEST_F(TabletGuidePlaceTests, ShowsPlacesOfDownloadedGuideWithoutConnection)
{
    visitPlacesWithoutConnection([this](const RZGuideLocation &place) {
        screenshot("guide place, " + guidePlaceKindName(place.locationRecord.type));
    });
}

TEST_F(TabletGuidePlaceTests, KeepsSavedPlacesForTheirUser)
{
    launch();
    downloadGuide(driver, servers().world(), city);
    const auto content = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city)->content;
    // Signs in, opens the guide's first landmark and returns its save button. The caller must have
    // signed out the previous user.
    const auto saveButtonFor = [&](const QString &email) {
        signIn(email);
        driver.settle();
        const auto &[kind, identifier, name] = content->landmarks.front()->locationRecord;
        EXPECT_TRUE(RZUIOpener::openFromVisibleScreen(GuidePlaceRoute{city, kind, identifier}));
        driver.settle();
        return driver.find("Save this place");
    };
    saveButtonFor("plain@example.com").tap();
    account().logout();
    // The second user must not see the first one's choice. The check after it shows that signing
    // out didn't erase that choice.
    EXPECT_FALSE(saveButtonFor("member@example.com").isSelected());
    account().logout();
    EXPECT_TRUE(saveButtonFor("plain@example.com").isSelected());
    screenshot("guide place, saved before signing out");
}
