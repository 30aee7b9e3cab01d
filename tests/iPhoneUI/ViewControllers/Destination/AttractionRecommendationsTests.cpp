/*
 * Opens the attractions notification from a route made in the test, and checks its rows, its
 * table's height and the texts it falls back on. Each route gets an empty reservation before it is
 * shown.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/ScreensUnderTest.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionsNotificationViewController.h"

namespace {

class AttractionRecommendationsTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    void show(AttractionRecommendationsRoute notification)
    {
        notification.resvana = std::make_shared<RZCompletedResvana>();
        driver.open(std::make_shared<RZAttractionsNotificationViewController>(notification));
        driver.settle();
    }
};

} // namespace

TEST_F(AttractionRecommendationsTests, FillsTableWithThreeRecommendations)
{
    // The list begins with a string where a map is expected and goes on with four landmarks, so
    // the screen has to cope with the bad entry and still stop at three rows.
    QVariantList landmarks{"malformed"};
    for (const char *name : {"Tile Museum", "Old Tower", "A Botanical Garden with a Rather Long Name", "Left out"})
        landmarks += QVariantMap{
            {"id", "1"}, {"title", name}, {"text", "10 minutes away"}, {"tags", QStringList{"Indoors", "No"}}};
    show({.title = "A rainy day", .text = "How about something indoors?", .landmarks = landmarks});
    auto &table = *subviewOfClass<UITableView>(*driver.window(), true);
    EXPECT_EQ(table.numberOfRowsInSection(0), 3);
    // Equal heights mean the table is as tall as its rows and has nothing to scroll; the tolerance
    // absorbs rounding.
    EXPECT_NEAR(table.contentSize().height(), table.bounds().height(), 0.01);
    EXPECT_FALSE(driver.sees("Left out"));
    Driver::saveScreenshot("destination, recommendations");
    speak("ar");
    show({.landmarks = landmarks});
    Driver::saveScreenshot("destination, recommendations ar");
}

TEST_F(AttractionRecommendationsTests, GreetsUserWithoutTexts)
{
    show({});
    EXPECT_TRUE(driver.sees("Your profile"));
    EXPECT_TRUE(driver.sees("Here are some ideas for your day"));
}
