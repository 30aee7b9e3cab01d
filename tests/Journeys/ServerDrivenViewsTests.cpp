/*
 * Has the test server offer a layout for a component, lets the app fetch it, and checks whether
 * the downloaded or the shipped layout appears. A package must be put in force before the launch
 * or setup that is to fetch it, and hasUpdatedComponents must hold before anything is read. Some
 * checks read the banner from the results, others create a cell directly and read its label.
 */
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Journeys/Search/ResultsJourney.h"
#include "Platform/Storage/AppFolders.h"
#include "UI/ServerDrivenViews/ComponentsUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"

#include <QDirIterator>

namespace {

class ServerDrivenViewsTests : public ResultsJourney
{
protected:
    // Set in the constructor, so the date already holds when a test calls launch().
    ServerDrivenViewsTests() { setToday({2026, 12, 30}); }

    static void putInForce(QVariantMap arguments)
    {
        // The arguments only add to the name: {"package", 2} chooses another package, {"fault",
        // ...} a broken one, and an empty map the usual one.
        arguments.insert("name", loginBannerComponent);
        control("putComponentInForce", arguments);
    }

    void showResults()
    {
        // Searching earlier could build the rows before the downloaded layout is there.
        driver.waitUntil(hasUpdatedComponents);
        searchLisbon();
        driver.settle();
    }

    // Scrolls to the login banner and returns its text.
    QString bannerText()
    {
        // Gives up after 20 drags of 150 points each, 3000 in all, so a missing banner ends in a
        // failed check and not in an endless loop.
        for (int drags = 0; drags < 20; ++drags) {
            for (const Control &row : driver.findAll(QAccessible::ListItem)) {
                // Found by its class, since its text is what the tests compare. A row whose bottom
                // edge is still at 600 or lower is dragged further up first.
                if (dynamic_cast<RZHotelResultsLoginBannerCell *>(&row.view<UIView>()) && row.frame().bottom() < 600)
                    return row.name();
            }
            driver.drag({180, 450}, {180, 300}, 2);
            driver.settle();
        }
        // Matches none of the expected beginnings and shows up in the failure message.
        return "no banner";
    }
};

} // namespace

TEST_F(ServerDrivenViewsTests, DownloadedLayoutReplacesLoginBannerInResults)
{
    putInForce({});
    launch();
    showResults();
    EXPECT_TRUE(bannerText().startsWith("Members pay less, Sign in to see")) << qPrintable(bannerText());
    expectWholeTexts("downloaded banner");

    // With these calls dropped, the restarted app can't fetch the layout again, so the German text
    // has to come from what the first run stored.
    injectFault({{"fault", "drop"}, {"calls", "mobile.getMobileComponents"}});
    restart();
    driver.waitUntil(hasUpdatedComponents);
    setLanguage("de");
    EXPECT_TRUE(RZHotelResultsLoginBannerCell().accessibilityLabel().contains("Mitglieder zahlen weniger"));
}

TEST_F(ServerDrivenViewsTests, DownloadedLayoutShowsScoreOnPropertyPage)
{
    control("putComponentInForce", {{"name", "HotelReviewScoreCell"}});
    launch();
    showResults();
    driver.tap({QAccessible::ListItem, HotelResults::instance().primaryRelevant().front()->localizedName()});
    driver.waitFor("Select rooms");
    driver.settle();
    const UIView &cell = scrollDownTo({QAccessible::ListItem, "See all"}).view();
    EXPECT_TRUE(cell.value("lblScore").isValid());
    EXPECT_FALSE(cell.value("noReviewsInfoButton").isValid()) << "only the shipped layout has it";
    screenshot("downloaded score on the property page");
    EXPECT_EQ(numberOfSSVErrors(), 0);
}

TEST_F(ServerDrivenViewsTests, NewPackageReplacesInstalledOne)
{
    putInForce({});
    launch();
    driver.waitUntil(hasUpdatedComponents);
    EXPECT_TRUE(RZHotelResultsLoginBannerCell().accessibilityLabel().contains("Members pay less"));
    putInForce({{"package", 2}});
    // Repeats the setup in the running app, so the new package has to take the place of one
    // already in use.
    setupSSV();
    showResults();
    EXPECT_TRUE(bannerText().startsWith("Your member prices are waiting")) << qPrintable(bannerText());
    screenshot("second downloaded banner");
}

TEST_F(ServerDrivenViewsTests, MalformedAndHostilePackagesLeaveShippedBanner)
{
    launch();
    driver.waitUntil(hasUpdatedComponents);
    for (const QString fault : {"pathInName", "notFound", "insecure", "corruptZip", "pathInEntry", "link", "tooLarge",
                                "noLayout", "badLayout"}) {
        putInForce({{"fault", fault}});
        setupSSV();
        driver.waitUntil(hasUpdatedComponents);
        // The word belongs to the downloaded banner; the shipped one begins with "Sign in to see".
        EXPECT_FALSE(RZHotelResultsLoginBannerCell().accessibilityLabel().contains("Members")) << qPrintable(fault);
        // The count expected is 1 for each fault and doesn't add up over the loop. Only pathInName
        // is expected to leave no error.
        EXPECT_EQ(numberOfSSVErrors(), fault == "pathInName" ? 0 : 1) << qPrintable(fault);
    }
    showResults();
    EXPECT_TRUE(bannerText().startsWith("Sign in to see")) << qPrintable(bannerText());
    screenshot("shipped banner");

    // A refused package may leave neither the component's folder nor a file from its archive
    // anywhere under the app's root, hidden files included.
    EXPECT_FALSE(QFile::exists(AppFolders::applicationSupport() + '/' + loginBannerComponent));
    EXPECT_FALSE(QDirIterator(AppFolders::root(), {"escaped.txt", "padding.dat", "data.zip"},
                              QDir::Files | QDir::Hidden, QDirIterator::Subdirectories)
                     .hasNext());
}
