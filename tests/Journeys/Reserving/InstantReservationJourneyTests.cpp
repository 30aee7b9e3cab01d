#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/TestHotels.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"

namespace {

class InstantReservationJourneyTests : public PropertyJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }

    void openInstantReservation()
    {
        launch();
        variant.emplace("lumaro_book_instantly_v2_iphone", 1);
        signIn(member);
        stay().setCheckin(Calendar::today().addDays(40));
        driver.tap(searchSalzburg()->name);
        driver.waitFor(button("Select rooms")).tap();
        driver.waitFor(button("Add a room"));
        const auto isSuitable = [](const auto &room) {
            return room->refundable && room->maxPersons >= stay().adultsCount();
        };
        stay().setBookedCount(1, **std::ranges::find_if(stay().hotel()->rooms(), isSuitable));
        driver.settle();
        driver.tap(button("Reserve now"));
        driver.waitFor("Instant reservation");
        driver.waitUntil([] { return !ApplicationServices::shared().isLoading(); });
        driver.settle();
    }

    void reserve()
    {
        if (driver.sees(field())) {
            driver.find(field()).type("737");
            driver.tap(button("Done"));
        }
        driver.tap(button("Reserve now"));
    }

    QVariantMap newReservations() const
    {
        QVariantMap all = control("listReservations", {{"email", member}});
        all.removeIf([](QVariantMap::iterator each) { return !each->toMap().contains("card_last_digits"); });
        return all;
    }

    const QString member = "member@example.com";
    std::optional<ExperimentVariant> variant;
};

} // namespace

TEST_F(InstantReservationJourneyTests, ReservesFromRoomListAndReturnsToSearch)
{
    openInstantReservation();
    screenshot("instant reservation");
    EXPECT_TRUE(driver.sees(totalPriceInHotelCurrencyString(stay())));
    reserve();
    driver.waitFor(heading("Reservation confirmation"));
    ASSERT_EQ(newReservations().size(), 1);
    EXPECT_TRUE(driver.sees(newReservations().firstKey()));
    driver.settle();
    driver.tap(button("Done"));
    driver.waitFor("Find a place to stay");
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
}

TEST_F(InstantReservationJourneyTests, OpensTermsWithoutLosingSummary)
{
    openInstantReservation();
    driver.drag({180, 480}, {180, 100});
    driver.settle();
    driver.tap(translatedStringForTag("resvana_terms"));
    driver.wait(1);
    screenshot("instant reservation terms");
    EXPECT_FALSE(driver.sees(button("Reserve now")));
    driver.swipeBack();
    EXPECT_TRUE(driver.sees(button("Reserve now")));
    EXPECT_FALSE(ApplicationServices::shared().isLoading());
}

using TestPropertyJourneyTests = PropertyJourney;

TEST_F(TestPropertyJourneyTests, FindsEachTestPropertyFromDeveloperList)
{
    if (!isDevelopmentBuild)
        GTEST_SKIP();
    launch();
    for (const TestHotel &hotel : testHotels()) {
        driver.touch(driver.find(button("Search")).frame().center());
        driver.wait(2);
        driver.lift();
        screenshot("test properties");
        driver.tap(hotel.shortName);
        driver.waitUntil([&] {
            const auto &found = HotelResults::instance().primaryRelevant();
            return !found.empty() && found.front()->hotel_id == hotel.id;
        });
        waitForResults();
        restart();
    }
}
