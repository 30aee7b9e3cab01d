/*
 * Opens the city guide for a stay in Lisbon, checks that the city and the hotel are named on the
 * screen, and checks that the recorded events include the view with the hotel's city ID.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Tracking/EventsSoFar.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Trips/RZGuideResvanaViewController.h"

#include <QJsonDocument>

using RZGuideResvanaTests = ScreensUnderTest;

TEST_F(RZGuideResvanaTests, LogsCityOfStay)
{
    const auto resvana = std::make_shared<RZCompletedResvana>();
    resvana->hotel = std::make_shared<Hotel>();
    resvana->hotel->name = "Hotel Aurora";
    resvana->hotelCity = "Lisbon";
    resvana->hotel->city_id = -2167973;
    eventsSoFar();
    driver.open(std::make_shared<ResvanaNavigationController>(std::make_shared<RZGuideResvanaViewController>(resvana)));
    driver.settle();
    EXPECT_TRUE(driver.sees("Your stay in Lisbon"));
    EXPECT_TRUE(driver.sees("Hotel Aurora"));
    // Searching the events as JSON text finds the name and the ID however deeply they are nested.
    const QString events = QString::fromUtf8(QJsonDocument::fromVariant(eventsSoFar()).toJson());
    EXPECT_TRUE(events.contains("city_guides_property_viewed"));
    EXPECT_TRUE(events.contains("-2167973"));
}
