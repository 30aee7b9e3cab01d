/*
 * Prepares a signed-in member with a stay nine days ahead and takes the app to the stay's
 * destination screen or to the payment of the attraction pass. The number of the stay is known as
 * soon as the servers have made it, but stay() is null until the store has downloaded it, so both
 * openers wait for that. A test has to call launch() first, and addStayAndSignIn() before
 * openDestinationScreen().
 */
#pragma once

#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/WorldCity.h"

// Opens the destination screen of a stay in a city that has a guide and sells an attraction pass.
class DestinationJourney : public TripsJourney
{
protected:
    void addStayAndSignIn()
    {
        World &world = servers().world();
        // The result of the search is used directly, so the servers' world must have at least one
        // guide that sells a pass.
        const qint64 city = *std::ranges::find_if(
            WorldGuide::cityIds(), [&](qint64 id) { return GuideFacts::of(*world.guide(id)).sellsPass; });
        const qint64 property = world.city(world.guide(city)->city()).byPopularity().front()->id;
        const QVariantMap values{{"checkin", Calendar::today().addDays(9)}};
        number_ = control("addReservation",
                          {{"hotel_id", property}, {"email", "member@example.com"}, {"values", values}})["bn"]
                      .toString();
        signInAndLoadStays("member@example.com");
    }
    std::shared_ptr<RZCompletedResvana> stay() const { return store().storedResvanaWithIdentifier(number_); }

    void openDestinationScreen()
    {
        driver.waitUntil([this] { return stay() != nullptr; });
        // A failed ASSERT_TRUE leaves this method, not the test that called it.
        ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(DestinationScreenRoute{stay(), nullptr}));
        driver.settle();
    }

    void openPaymentOfPass()
    {
        addStayAndSignIn();
        driver.waitUntil([this] { return stay() != nullptr; });
        ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(ActivateAttractionPassRoute{stay()}));
        driver.settle();
        driver.tap(button("Get your pass"));
        driver.settle();
    }

    const ExperimentVariant pass_{"attraction_activate_pass_destination_os_entry_point_iphone", 1};
    const ExperimentVariant landmarks_{"destos_nearest_landmark_iphone", 2};
    const ExperimentVariant station_{"pb_destination_os_nearest_station_iphone", 1};

private:
    QString number_;
};
