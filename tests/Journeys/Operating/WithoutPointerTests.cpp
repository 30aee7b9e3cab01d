/*
 * Runs the main steps of a trip without touch input: searching and reserving, changing a stay,
 * writing to a property and reviewing. Each fixture joins a journey class used elsewhere with a
 * parameter that names the input, and its constructor restricts the driver to that input. The
 * helpers inherited from the journeys then work through it without knowing which one it is. Only
 * the reservation test needs helpers of its own.
 */
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Journeys/Messages/ConversationJourney.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "Journeys/Reviews/ReviewJourney.h"
#include "Journeys/Stays/PhoneWholeStay.h"
#include "Journeys/Tablet/TabletWholeStay.h"

// The steps of a trip, with the keyboard alone and with the interface for screen readers alone. Both type with keys.
namespace {

using Inputs = testing::WithParamInterface<Driver::Input>;

const auto inputs = testing::Values(Driver::Input::Keyboard, Driver::Input::ScreenReader);

// The returned text becomes the end of the test's name, where the test framework accepts only
// letters, digits and underscores and no duplicates. A third input in the list would also be
// called ScreenReader here, so it needs its own case.
std::string nameOf(const testing::TestParamInfo<Driver::Input> &info)
{
    return info.param == Driver::Input::Keyboard ? "Keyboard" : "ScreenReader";
}

class ReserveWithoutPointerTests : public ReservingJourney, public Inputs
{
protected:
    // The application is already launched when a test body begins, so the body can start with
    // search().
    ReserveWithoutPointerTests()
    {
        launch();
        driver.useOnly(GetParam());
    }

    // Types only "Salzbu", so that "Salzburg" can come only from a suggestion, and books one
    // night. Days are found by the full date that is their label: the template asks for weekday,
    // day, month and year, and the locale decides their order. 2 January 2027 is looked up as a
    // Saturday.
    void search(QDate checkin)
    {
        const DateStyle spoken{"EEEEdMMMMy", DateStyle::Form::Template};
        driver.tap(button("Destination or property name"));
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver.find(field()).type("Salzbu");
        driver.waitFor("Salzburg").tap();
        driver.tap(spoken(checkin));
        driver.tap(spoken(checkin.addDays(1)));
        driver.tap(button("Select these dates"));
        driver.waitFor(button("Show")).tap();
        waitForResults();
    }

    // Lowers the highest price step by step until the number of results differs. It relies on the
    // results being filtered while the filter screen is still open. The limit of 30 steps turns a
    // control that does nothing into a failed expectation instead of an endless loop.
    void filterByPrice()
    {
        const size_t total = HotelResults::instance().allRelevant().size();
        driver.tap(button("Filter"));
        for (int step = 0; step < 30 && HotelResults::instance().allRelevant().size() == total; ++step)
            driver.find("Highest price").decrease();
        EXPECT_LT(HotelResults::instance().allRelevant().size(), total);
        driver.tap(button("Done"));
    }

    // One that takes cards.
    void openPropertyAndAddRoom()
    {
        World &world = servers().world();
        // Takes the first result, in list order, that accepts a card with CVC and still has offers
        // for the stay. Both facts are read from the test server's world, not from the screen.
        for (const auto &hotel : HotelResults::instance().primaryRelevant()) {
            const WorldProperty &property = *world.property(hotel->hotel_id);
            const auto offers = RoomInventory(world).offers(property, worldStay());
            if (!takesCardWithCVC(property) || offers.empty())
                continue;
            scrollDownTo(hotel->name).tap();
            driver.waitFor(button("Select rooms")).tap();
            driver.waitFor(button("Add a room"));
            driver.wait(1);
            driver.tap(button("Add a room"));
            return;
        }
        // This leaves only the helper, so callers need ASSERT_NO_FATAL_FAILURE to stop as well.
        FAIL() << "No suitable property";
    }
};

class PhoneStayWithoutPointerTests : public PhoneWholeStay, public Inputs
{
protected:
    PhoneStayWithoutPointerTests() { driver.useOnly(GetParam()); }
};

class TabletStayWithoutPointerTests : public TabletWholeStay, public Inputs
{
protected:
    TabletStayWithoutPointerTests() { driver.useOnly(GetParam()); }
};

class WriteWithoutPointerTests : public ConversationJourney, public Inputs
{
protected:
    WriteWithoutPointerTests() { driver.useOnly(GetParam()); }
};

class ReviewWithoutPointerTests : public ReviewJourney, public Inputs
{
protected:
    ReviewWithoutPointerTests() { driver.useOnly(GetParam()); }
};

} // namespace

TEST_P(ReserveWithoutPointerTests, SearchesFiltersAndOpensReservationForm)
{
    search({2027, 1, 2});
    filterByPrice();
    ASSERT_NO_FATAL_FAILURE(openPropertyAndAddRoom());
    openForm();
    // Only the keyboard run goes on to fill in the form; the run for screen readers ends once it
    // is open.
    if (GetParam() == Driver::Input::Keyboard) {
        typeContactDetails();
        goToStepTwo();
    }
}

TEST_P(PhoneStayWithoutPointerTests, ReservesAndChangesDates)
{
    ASSERT_NO_FATAL_FAILURE(reserveFrom({2027, 1, 12}));
    openList();
    moveStayByTwoDays();
}

TEST_P(TabletStayWithoutPointerTests, ReservesAndChangesDates)
{
    ASSERT_NO_FATAL_FAILURE(reserve());
    // After the restart the stay has to be found through the list, not through a screen left open
    // by the reservation.
    restart();
    openList();
    driver.tap(button("View confirmation"));
    // The code kept on the server shows that this reservation's confirmation is open before its
    // dates are moved.
    driver.waitFor(onServer()["pincode"].toString());
    moveStayByTwoDays();
}

TEST_P(WriteWithoutPointerTests, WritesToProperty)
{
    launchWithStay();
    writeToTheProperty();
}

TEST_P(ReviewWithoutPointerTests, ReviewsPastStay)
{
    launch();
    signInAndLoadStays();
    openList();
    driver.tap(button("Review your stay"));
    driver.tap("Rate your check-in");
    driver.tap(button("Good"));
    driver.tap(button("Submit"));
    driver.waitFor("You rated it “Good”.");
}

// A parameterized suite without such a line does not run. The parts form names such as
// Phone/ReserveWithoutPointerTests.SearchesFiltersAndOpensReservationForm/Keyboard.
INSTANTIATE_TEST_SUITE_P(Phone, ReserveWithoutPointerTests, inputs, nameOf);
INSTANTIATE_TEST_SUITE_P(Phone, PhoneStayWithoutPointerTests, inputs, nameOf);
INSTANTIATE_TEST_SUITE_P(Tablet, TabletStayWithoutPointerTests, inputs, nameOf);
INSTANTIATE_TEST_SUITE_P(Phone, WriteWithoutPointerTests, inputs, nameOf);
INSTANTIATE_TEST_SUITE_P(Phone, ReviewWithoutPointerTests, inputs, nameOf);
