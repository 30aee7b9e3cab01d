/*
 * Tests the card that opens when a row of the search results is held or pressed hard, and the
 * tutorial that teaches the gesture. The fixture's search() turns on the experiment, launches the
 * app and keeps the found hotel. The other helpers look for that hotel by name, so search() has to
 * run first. The touched point stays in row, and the finger's later moves are measured from it.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Journeys/Property/PropertyJourney.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryCollectionViewCell.h"

class QuickViewTests : public PropertyJourney
{
protected:
    void search()
    {
        servers().world().experiments["ios_uf_sr_peek_pop_iphone"] = 1;
        launch();
        hotel = searchSalzburg();
    }

    QPointF centerOfRow() { return driver.find(hotel->name).frame().center(); }

    // The finger is still down when this returns, so the test has to move or lift it.
    void holdRow()
    {
        row = centerOfRow();
        driver.touch(row);
        driver.wait(1.5);
    }

    int countLandscapePhotos() const
    {
        int count = 0;
        enumerateSubviews(*resvana->window(), [&](UIView &view) {
            // The cast gives null for other views, so a view adds 1 only if it is a gallery cell
            // wider than 200; a cell 150 wide adds 0.
            count += dynamic_cast<RZQuickGalleryCollectionViewCell *>(&view) && view.bounds().width() > 200;
        });
        return count;
    }

    bool showsCard() { return driver.sees(heading(hotel->name)); }

    std::shared_ptr<Hotel> hotel;
    QPointF row;
};

TEST_F(QuickViewTests, ShowsCardWhileHeldAndOpensPropertyFromMenu)
{
    search();
    holdRow();
    EXPECT_TRUE(showsCard());
    driver.waitUntil([&] { return hotel->pictureFullURLs.size() >= 10; });
    // Sliding 120 to the left before lifting dismisses the card, while sliding 40 upwards, further
    // down, leaves it open with its buttons.
    driver.moveTo(row - QPointF(120, 0));
    driver.lift();
    driver.settle();
    EXPECT_FALSE(showsCard());

    holdRow();
    driver.moveTo(row - QPointF(0, 40));
    driver.lift();
    driver.settle();
    EXPECT_TRUE(showsCard() && driver.sees(button("Save to a list")));
    driver.waitUntil([this] { return countLandscapePhotos() >= 3; });
    screenshot("quick view");
    driver.tap(button("See the property"));
    driver.waitFor(button(translatedStringForTag("hotel_view_CTA")));
    EXPECT_EQ(Resvana::currentResvana()->hotel()->hotel_id, hotel->hotel_id);
}

TEST_F(QuickViewTests, ShowsCardOnlyOnceForceIsDeep)
{
    TouchPressure::setForceAvailable(true);
    search();
    row = centerOfRow();
    const auto press = [&](UITouchPhase phase, double force) {
        TouchDispatcher::shared().touch(7, phase, row, {.force = force});
        driver.wait(0.6);
    };
    press(UITouchPhase::Began, 0.1);
    // Even after the 0.6 seconds that press waits, a force of 0.4 must not open the card; 0.7
    // must.
    press(UITouchPhase::Moved, 0.4);
    EXPECT_FALSE(showsCard());
    press(UITouchPhase::Moved, 0.7);
    EXPECT_TRUE(showsCard());
    press(UITouchPhase::Cancelled, 0);
    EXPECT_FALSE(showsCard());
    driver.tap(hotel->name);
    driver.waitFor(button(translatedStringForTag("hotel_view_CTA")));
}

TEST_F(QuickViewTests, TeachesPressOnceAndContinuesIntoCard)
{
    servers().world().experiments["ios_uf_sr_peek_pop_tutorial_iphone"] = 1;
    search();
    const QRectF text = driver.waitFor("Take a quick look").frame();
    driver.wait(2.5);
    Driver::saveScreenshot("quick-view-tutorial");
    driver.touch(text.center() - QPointF(0, 90));
    driver.wait(1.5);
    EXPECT_TRUE(driver.sees("For your"));
    driver.lift();
    driver.wait(7);
    EXPECT_FALSE(driver.sees("Take a quick look") || driver.sees(button("Close")));
    EXPECT_TRUE(driver.sees(button("Sort")));
}

TEST_F(QuickViewTests, SkipsTutorialAfterUserFindsTheGesture)
{
    servers().world().experiments["ios_uf_sr_peek_pop_tutorial_iphone"] = 1;
    search();
    holdRow();
    driver.wait(1);
    ASSERT_TRUE(showsCard());
    driver.lift();
    // Gives a tutorial time to appear, since the check below would otherwise pass too early.
    driver.wait(7);
    EXPECT_FALSE(driver.sees("Take a quick look"));
}
