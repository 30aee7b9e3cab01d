/*
 * Checks the views that show a property's texts: the info screen, the short description, the
 * policies cell and the HTML they are styled with. Most tests fill a Hotel by hand. The policies
 * test takes a property from the test servers' world and loads its details over the network calls,
 * then compares the height the cell reports before and after.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/PropertyPage/Description/HotelDescriptionView.h"
#include "UI/PropertyPage/Description/HotelInfoViewController.h"
#include "UI/PropertyPage/Description/OldHotelPoliciesCell.h"
#include "UI/PropertyPage/Description/PropertyHTML.h"
#include "UI/ScreensUnderTest.h"

#include <QTextCursor>
#include <QTextDocument>

class PropertyTextViewsTests : public ScreensUnderTest, public ServersUnderTest
{
protected:
    // Sends the request and writes the reply into the given hotel. The request's own receiver
    // tells fillHotel how to read the content, so several loads can add to one hotel in turn.
    static void load(Hotel &hotel, const RZKXMLRequestConfig &request)
    {
        fillHotel(hotel, sendByOlderClient(request).content, request.receiver());
    }
};

TEST_F(PropertyTextViewsTests, InfoScreenEscapesTheNameAndHidesTheButtonWithoutRooms)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "<b>B&B</b>";
    const auto screen = std::make_shared<HotelInfoViewController>();
    screen->setHotel(hotel);
    screen->setHotelInfoMode(true);
    // The button is asked for, but this hotel has no rooms, and that must win.
    screen->setShowCTA(true);
    screen->setText("Near the river.");
    driver.open(std::make_shared<ResvanaNavigationController>(screen));

    // The name has to appear letter for letter; if it were inserted as markup, the tags would
    // vanish and the text would be bold.
    driver.waitFor("<b>B&B</b>");
    Driver::saveScreenshot("Property info");
    EXPECT_FALSE(driver.sees(button("Reserve now")));
}

TEST_F(PropertyTextViewsTests, DescriptionLeadsToTheWholeText)
{
    int openings = 0;
    const auto description = std::make_shared<HotelDescriptionView>(QRectF(0, 0, 300, 220));
    description->onTap([&] { ++openings; });
    Hotel hotel;
    hotel.info = "Near the river.";
    description->setHotel(hotel);
    driver.open(description);
    driver.tap("Near the river.");
    EXPECT_EQ(openings, 1);

    // Fifty copies no longer fit into 300 by 220, so a link to the full text appears. The hotel
    // has to be set again for the view to pick up the change.
    hotel.info = hotel.info.repeated(50);
    description->setHotel(hotel);
    driver.settle();
    driver.tap("Read the full description");
    EXPECT_EQ(openings, 2);
}

TEST_F(PropertyTextViewsTests, PoliciesCellReportsTheHeightOfItsTexts)
{
    useTablet();
    const AtlasPlace &place = *servers().world().atlas().matching("vienna", 1).at(0);
    // A property close to a known city is looked up in the test world, so that the servers have
    // details for its id.
    const qint64 id = servers().world().around(place.latitude, place.longitude, 2).at(0)->id;
    Hotel hotel;
    hotel.hotel_id = id;

    const auto cell = std::make_shared<OldHotelPoliciesCell>();
    double height = 0;
    // The cell reports its height through this callback at a later time, hence the waits below. It
    // is registered before the first setup so that no report is missed.
    cell->onRequiredHeight([&](double required) { height = required; });
    cell->setFrame({0, 0, 768, 1024});
    driver.open(cell);
    cell->setupWithHotel(hotel);
    driver.waitUntil([&] { return height > 0; });
    // With just an id the cell still has some height, which serves as the base for the growth
    // expected once the texts arrive.
    const double emptyHeight = height;

    load(hotel, policiesRequest({id}, Calendar::today().addDays(1)));
    load(hotel, facilitiesRequest({id}));
    load(hotel, creditCardsRequest({id}));
    cell->setupWithHotel(hotel);
    driver.waitUntil([&] { return height > emptyHeight + 100; });
    driver.settle();
    Driver::saveScreenshot("Property policies cell");
}

TEST_F(PropertyTextViewsTests, HeadingsAreALittleLargerThanTheText)
{
    QTextDocument page;
    page.setHtml(propertyHTML("<h1>Rooms</h1><p>All rooms have a view.</p>", 10));
    // The cursor found has its position at the end of the word, and charFormat() describes the
    // character before it. pixelSize() gives -1 for a font sized in points, so the HTML must use
    // pixels.
    const auto fontSize = [&](const char *text) { return page.find(text).charFormat().font().pixelSize(); };
    // A text size of 10 gives headings of 13.
    EXPECT_EQ(fontSize("Rooms"), 13);
    EXPECT_EQ(fontSize("view"), 10);
}
