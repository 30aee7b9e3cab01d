/*
 * Covers the list of travel guides in the account menu: downloading a guide, reading it offline,
 * choosing its language and opening it as a page with tabs. The guides come from reservations, so
 * each test first waits until GuideStays has an unlocked city. downloadFirstGuide leaves the list
 * open with a Remove button, and openDownloadedGuide finds the guide by that button's position.
 */
#include "Core/Guides/Download/RZGuideLanguageSelectionStorage.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Networking/ServerFiles.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Tablet/TabletJourney.h"

class TabletGuideListsTests : public TabletJourney
{
protected:
    void downloadFirstGuide()
    {
        launch();
        signIn("three@example.com");
        driver.waitUntil([] { return !GuideStays::instance()->unlockedCityGuides().empty(); });
        // The files are made for the first unlocked city, which is why the wait above comes first:
        // front() needs a list that isn't empty.
        makeGuideFiles(servers().world(), GuideStays::instance()->unlockedCityGuides().front().guideCityUFI);
        openFromAccountMenu("Your travel guides");
        driver.waitFor(button("Download")).tap();
        driver.waitFor(button("Remove"));
    }

    void openDownloadedGuide()
    {
        // The photo is reached from the button's centre, 150 points to the left and 60 up, so a
        // new layout of the row can break this.
        driver.tap(driver.find(button("Remove")).frame().center() - QPointF(150, 60)); // the photo
    }
};

TEST_F(TabletGuideListsTests, ReadsDownloadedGuideWithoutConnection)
{
    downloadFirstGuide();
    screenshot("guides");

    quit();
    // The fault is set between quitting and launching, so the second launch has to find the guide
    // in storage.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    launch();
    openFromAccountMenu("Your travel guides");
    openDownloadedGuide();
    driver.waitFor("About the city");
    driver.settle();
    for (const char *list : {"Sights", "City secrets", "Restaurants", "Districts"}) {
        driver.tap(list);
        screenshot(QString("guide list, ") + list);
        // The guide's first page must be gone, which shows that the tap opened the list. Swiping
        // back then brings up the page for the next name.
        EXPECT_FALSE(driver.sees("About the city")) << list;
        driver.swipeBack();
        driver.settle();
    }
}

TEST_F(TabletGuideListsTests, OpensGuideInOneOfItsOwnLanguages)
{
    const ExperimentVariant languages("guides_alternative_languages", 1);
    launch();
    const QString number =
        control("addReservation", {{"hotel_id", mostPopularPropertyIn("Prague").id}})["bn"].toString();
    // Nobody is signed in here, so the reservation is added by its number and pincode. That
    // unlocks the guide for Prague.
    AggregateResvanaCloud::instance()->addResvana(number,
                                                  control("listReservations")[number].toMap()["pincode"].toString());
    driver.waitUntil([] { return !GuideStays::instance()->unlockedCityGuides().empty(); });
    setLanguage("fr");
    openFromAccountMenu(translatedStringForTag("ios_drawer_your_travel_guides"));
    driver.waitFor(button("Télécharger"));
    driver.settle();
    const auto choose = [this](const char *language) {
        driver.tap("Prague");
        driver.waitFor(language).tap();
        driver.settle();
    };
    // The delayed archive keeps the English download under way while German is chosen.
    injectFault({{"fault", "delay"}, {"amount", 3000}, {"calls", "*ipad_retina.zip"}});
    choose("English (UK)"); // downloads the guide
    choose("Deutsch");
    driver.waitFor(button("Supprimer"));
    driver.settle();
    EXPECT_TRUE(CityGuidesPersistence::sharedPersistence()->isStoredInChosenLanguage(-755070));
    // The same choice that started a download before now opens the guide, because German is
    // stored.
    choose("Deutsch");
    driver.waitFor(translatedStringForTag("ios_guides_lp_blurb_header"));
    screenshot("guide in German");
    EXPECT_EQ(RZGuideLanguageSelectionStorage::languageCodeForUFI(-755070), "de");
}

TEST_F(TabletGuideListsTests, OpensPageWithTabsInExperiment)
{
    const ExperimentVariant tabs("guide_tabbed_navigation_ipad", 1);
    downloadFirstGuide();
    openDownloadedGuide();
    driver.waitFor("Overview");
    driver.settle();
    screenshot("guide with tabs");
    driver.tap(button("Back"));
    driver.settle();
    // The Remove button belongs to the list, so seeing it proves that Back left the guide.
    EXPECT_TRUE(driver.sees(button("Remove")));
}
